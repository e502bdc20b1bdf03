import type { PanelInfo } from '../../ui/panels/PanelManager'
import { JiPinXunBaoAwardPanel } from './JiPinXunBaoAwardPanel'

export const xunBaoPopups: PanelInfo[] = [{ panelKey: 'JiPinXunBaoAwardPanel', panelClass: JiPinXunBaoAwardPanel }]
