import type { PanelInfo } from '../../ui/panels/PanelManager'
import { JiPinXunBaoAwardPanel } from './JiPinXunBaoAwardPanel'

export const xunBaoPopups = [
  { panelKey: 'JiPinXunBaoAwardPanel', panelClass: JiPinXunBaoAwardPanel },
] as const satisfies readonly PanelInfo[]
