import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ChatPanel } from './ChatPanel'

export const chatPopups = [{ panelKey: 'ChatPanel', panelClass: ChatPanel }] as const satisfies readonly PanelInfo[]
