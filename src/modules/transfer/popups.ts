import type { PanelInfo } from '../../ui/panels/PanelManager'
import { TransferSuccessPanel } from './TransferSuccessPanel'

export const transferPopups: PanelInfo[] = [{ panelKey: 'TransferSuccessPanel', panelClass: TransferSuccessPanel }]
