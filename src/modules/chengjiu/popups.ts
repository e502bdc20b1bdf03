import { ChengJiuSuccessPanel } from './ChengJiuSuccessPanel'

export const chengJiuPopups = [{ panelKey: 'ChengJiuSuccessPanel', panelClass: ChengJiuSuccessPanel }] as const
