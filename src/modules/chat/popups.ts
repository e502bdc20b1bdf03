import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ChatPanel } from './ChatPanel'

export const chatPopups: PanelInfo[] = [{ panelKey: 'ChatPanel', panelClass: ChatPanel }]
