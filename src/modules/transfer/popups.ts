import type { PanelInfo } from '../../ui/panels/PanelManager'
import { TransferSuccessPanel } from './TransferSuccessPanel'

export const transferPopups = [
  { panelKey: 'TransferSuccessPanel', panelClass: TransferSuccessPanel },
] as const satisfies readonly PanelInfo[]
