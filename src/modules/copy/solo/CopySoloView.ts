import { app } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { onPress } from '../../../ui/display/onPress'
import { CellList } from '../../../ui/grids/CellList'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { CopyModule } from '../CopyModule'
import type { copySoloView } from './CopySoloView.layout'

const MOST_AWARDS = 4
const AWARD_DEPTH = 2
/** From the middle of the first cell to the corner of its row. */
const HALF_CELL = 43

/** A dungeon that the player enters alone, and without choosing anything. */
export abstract class CopySoloView extends NxBaseTabPanel<CopyModule, typeof copySoloView> {
  constructor(place: TabPlace<CopyModule>, copyId: number, { showCount = true } = {}) {
    super(place, 'copySoloView.ExportJson')
    this.getChildByName('backPos').loadOutPic(`copyBack${copyId}.png`)
    const awards = this.addChild(new CellList(MOST_AWARDS, { needBlank: false, showCount }), AWARD_DEPTH)
    const { x, y } = this.getChildByName('cell')
    awards.setPosition(x - HALF_CELL, y - HALF_CELL)
    awards.setData(COPYTYPE.getCopyTemplate(copyId)?.missions[0]?.passItems)
    onPress(this.getChildByName('btnDo'), () => app.copyTester.enterCopy(copyId, { show: true }))
  }
}
