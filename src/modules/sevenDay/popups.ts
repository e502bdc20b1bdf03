import { SevenDayLoginPanel } from './SevenDayLoginPanel'

export const sevenDayPopups = [{ panelKey: 'SevenDayLoginPanel', panelClass: SevenDayLoginPanel }] as const
