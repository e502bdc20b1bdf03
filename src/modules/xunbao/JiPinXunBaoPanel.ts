import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { jpxbPanel } from './JiPinXunBaoPanel.layout'
import type { XunBaoModule } from './XunBaoModule'

/** One of the two hunts. */
export class JiPinXunBaoPanel extends NxBaseTabPanel<XunBaoModule, typeof jpxbPanel> {
  constructor(place: TabPlace<XunBaoModule>) {
    super(place, 'jpxbPanel.ExportJson')
  }
}
