import { app } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import type { copyBaptView } from './CopySoloView.layout'

/** The entrance of the cultivation dungeon. */
export class CopyBaptView extends NxNode<typeof copyBaptView> {
  constructor() {
    super('copyBaptView.ExportJson')
    this.getChildByName('backPos').loadOutPic(`copyBack${COPYTYPE.COPY_BAPT}.png`)
    onPress(this.getChildByName('btnDo'), () => app.copyTester.enterCopy(COPYTYPE.COPY_BAPT, { show: true }))
  }
}
