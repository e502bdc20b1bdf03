import { ChatPanel } from './ChatPanel'

export const chatPopups = [{ panelKey: 'ChatPanel', panelClass: ChatPanel }] as const
