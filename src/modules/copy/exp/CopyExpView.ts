import { gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { CopyModule } from '../CopyModule'
import { CopyCDclearView } from '../entries/CopyCDclearView'
import { CopyNoteView } from '../entries/CopyNoteView'
import { CopySoloView } from '../solo/CopySoloView'

const NOTES = { x: 776, y: 162 }
const WAIT = { x: 119, y: 162, depth: 5 }

/** The experience dungeon. It has a waiting time after each visit. */
export class CopyExpView extends CopySoloView {
  private wait: CopyCDclearView | undefined

  constructor(place: TabPlace<CopyModule>) {
    super(place, COPYTYPE.COPY_EXP, { showCount: false })
    this.addChild(new CopyNoteView(COPYTYPE.COPY_EXP, this.module)).setPosition(NOTES.x, NOTES.y)
    const { vipInfo, eventTypes } = gameData
    this.listen(vipInfo, eventTypes.stat_copyEnterCountUpdate, this.cdUpdate)
    this.listen(vipInfo, eventTypes.stat_copyStatsUpdate, this.cdUpdate)
    this.cdUpdate()
  }

  private cdUpdate() {
    const isClosed = (COPYTYPE.getCopyTemplate(COPYTYPE.COPY_EXP)?.getCDNum() ?? 0) > 0
    if (!isClosed) this.clearCDView()
    else if (!this.wait) {
      this.wait = this.addChild(new CopyCDclearView(this, COPYTYPE.COPY_EXP), WAIT.depth)
      this.wait.setPosition(WAIT.x, WAIT.y)
    }
  }
  clearCDView() {
    this.wait?.dispose()
    this.wait = undefined
  }
}
