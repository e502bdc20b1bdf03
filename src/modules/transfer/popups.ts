import { TransferSuccessPanel } from './TransferSuccessPanel'

export const transferPopups = [{ panelKey: 'TransferSuccessPanel', panelClass: TransferSuccessPanel }] as const
