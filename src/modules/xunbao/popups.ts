import { JiPinXunBaoAwardPanel } from './JiPinXunBaoAwardPanel'

export const xunBaoPopups = [{ panelKey: 'JiPinXunBaoAwardPanel', panelClass: JiPinXunBaoAwardPanel }] as const
