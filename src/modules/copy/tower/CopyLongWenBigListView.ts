import { gameData } from '../../../core/app'
import type { CopyChapterInfo } from '../../../data/copy/CopyChapterInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { CopyLongWenBigItemView } from './CopyLongWenBigItemView'
import type { copyLongWenBigLstView } from './CopyLongWenBigListView.layout'
import { openChapter } from './climb'

const ITEM = { width: 143, height: 430 }
const GAP = 7
/** From this chapter on, the list is scrolled to its end. */
const LATE_CHAPTER = 6

/** All chapters of the tower. Every chapter can be opened. */
export class CopyLongWenBigListView extends NxNode<typeof copyLongWenBigLstView> {
  constructor(private readonly onChosen: (chapter: CopyChapterInfo) => void) {
    super('copyLongWenBigLstView.ExportJson')
    const { length } = gameData.copyInfo.longWenChapterInfoLst
    const list = this.getChildByName('itemLayer__1').setCallbacks(this.createItem, (index) => index, this)
    list.setFormat(1, length, ITEM, GAP, 0, true, -GAP, -GAP)
    // A list that is shorter than the window is centered.
    list.setPositionX(Math.max(0, (list.width - length * (ITEM.width + GAP) + GAP) / 2))
    if ((openChapter()?.index ?? 0) >= LATE_CHAPTER) list.jumpToRightEnd()
  }

  private createItem(index: number) {
    const chapter = gameData.copyInfo.longWenChapterInfoLst[index]
    if (!chapter) return undefined
    const item = new CopyLongWenBigItemView(chapter)
    item.setSelect(chapter === openChapter())
    onPress(item, () => this.onChosen(chapter), inList)
    return item
  }
}
