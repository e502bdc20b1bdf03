import { app } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { onPress } from '../../../ui/display/onPress'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { awardRow } from '../awardRow'
import type { CopyModule } from '../CopyModule'
import type { copySoloView } from './CopySoloView.layout'

/** A dungeon for one player without further choices. */
export abstract class CopySoloView extends NxBaseTabPanel<CopyModule, typeof copySoloView> {
  constructor(place: TabPlace<CopyModule>, copyId: number, { showCount = true } = {}) {
    super(place, 'copySoloView.ExportJson')
    this.getChildByName('backPos').loadOutPic(`copyBack${copyId}.png`)
    awardRow(this.getChildByName('cell'), { showCount }).setData(
      COPYTYPE.getCopyTemplate(copyId)?.missions[0]?.passItems,
    )
    onPress(this.getChildByName('btnDo'), () => app.copyTester.enterCopy(copyId, { show: true }))
  }
}
