import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { CopyModule } from '../CopyModule'
import { CopyBaptView } from './CopyBaptView'

export class CopyBaptTabPanel extends NxBaseTabPanel<CopyModule> {
  constructor(place: TabPlace<CopyModule>) {
    super(place)
    this.addChild(new CopyBaptView())
  }
}
