import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ChengJiuSuccessPanel } from './ChengJiuSuccessPanel'

export const chengJiuPopups: PanelInfo[] = [{ panelKey: 'ChengJiuSuccessPanel', panelClass: ChengJiuSuccessPanel }]
