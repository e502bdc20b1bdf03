import { app } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { awardRow } from '../awardRow'
import type { CopyModule } from '../CopyModule'
import { CopyNoteView } from '../entries/CopyNoteView'
import type { copyBaptView } from './CopySoloView.layout'

/** The entrance of the cultivation dungeon. */
export class CopyBaptView extends NxNode<typeof copyBaptView> {
  constructor(module: CopyModule) {
    super('copyBaptView.ExportJson')
    this.getChildByName('backPos').loadOutPic(`copyBack${COPYTYPE.COPY_BAPT}.png`)
    awardRow(this.getChildByName('cell')).setData(COPYTYPE.getCopyTemplate(COPYTYPE.COPY_BAPT)?.missions[0]?.passItems)
    const { x, y } = this.getChildByName('notes')
    this.addChild(new CopyNoteView(COPYTYPE.COPY_BAPT, module)).setPosition(x, y)
    onPress(this.getChildByName('btnDo'), () => app.copyTester.enterCopy(COPYTYPE.COPY_BAPT, { show: true }))
  }
}
