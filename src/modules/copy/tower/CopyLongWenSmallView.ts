import { app, gameData } from '../../../core/app'
import type { CopyChapterInfo } from '../../../data/copy/CopyChapterInfo'
import type { CopyMissionTemplateInfo } from '../../../data/tables/CopyMissionTemplateInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { CopyLongWenBigItemView } from './CopyLongWenBigItemView'
import { CopyLongWenSmallItemView } from './CopyLongWenSmallItemView'
import type { copyLongWenSmallView } from './CopyLongWenSmallView.layout'
import { openStageOf } from './climb'

const ITEM = { width: 121, height: 418 }
const GAP = 4
/** Counts from 0. From this stage on, the list is scrolled to its end. */
const LATE_STAGE = 5

/** The stages of a chapter, one of them selected. A tap on the chapter returns to the list of chapters. */
export class CopyLongWenSmallView extends NxNode<typeof copyLongWenSmallView> {
  private readonly openId: number | undefined
  private chosen: CopyLongWenSmallItemView | undefined

  constructor(
    private readonly chapter: CopyChapterInfo,
    onBack: () => void,
  ) {
    super('copyLongWenSmallView.ExportJson')
    this.openId = openStageOf(chapter)
    onPress(this.getChildByName('bigItemPos').addChild(new CopyLongWenBigItemView(chapter)), onBack)
    const list = this.getChildByName('itemLayer__1').setCallbacks(this.createItem, (index) => index, this)
    list.setFormat(1, chapter.missionLst.length, ITEM, GAP, 0, true, -GAP, -GAP)
    if (chapter.getIndexById(this.openId ?? 0) >= LATE_STAGE) list.jumpToRightEnd()
  }

  private createItem(index: number) {
    const stage = this.chapter.missionLst[index]
    if (!stage) return undefined
    const item = new CopyLongWenSmallItemView(this.chapter, stage)
    onPress(item, () => this.choose(item, stage), inList)
    if (stage.id === this.openId) this.choose(item, stage)
    return item
  }
  private choose(item: CopyLongWenSmallItemView, smallInfo: CopyMissionTemplateInfo) {
    this.chosen?.setSelect(false)
    this.chosen = item
    item.setSelect(true)
    app.eventBus.announce(gameData.eventTypes.copyLongWenSelect, { bigInfo: this.chapter, smallInfo })
  }
}
