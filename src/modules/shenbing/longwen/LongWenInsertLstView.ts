import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { print } from '../../../core/log'
import { say } from '../../../core/say'
import { PATTERN_BAG_SIZE } from '../../../data/forge/FurnaceInfo'
import type { LongWenInfo } from '../../../data/forge/LongWenInfo'
import type { LongWenItemInfo } from '../../../data/forge/LongWenItemInfo'
import { GUIDECLICKTYPE } from '../../../data/types/GuideClickType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { RowList } from '../../../ui/lists/RowList'
import type { LoneWenInsertView } from './LoneWenInsertView'
import { LongWenInsertLstItemView } from './LongWenInsertLstItemView'
import type { longWenInsertLstView } from './LongWenInsertLstView.layout'

/** The patterns in the bag. A tap inserts one into the hole. */
export class LongWenInsertLstView extends NxNode<typeof longWenInsertLstView> {
  private readonly list = new RowList(
    this.getChildByName('itemLayer__1'),
    (pattern: LongWenItemInfo) => new LongWenInsertLstItemView(pattern, this.isBlocked(pattern)),
    (pattern) => this.insert(pattern),
  ).withSign(this.getChildByName('empty'))

  constructor(
    private readonly hole: LongWenInfo,
    page: LoneWenInsertView,
  ) {
    super('longWenInsertLstView.ExportJson')
    const back = this.getChildByName('btnReturn')
    setNxBtnEnabled(back, hole.itemTemplate !== undefined)
    onPress(back, () => page.showInfoUp(hole))
    this.refreshBagList()
    const { furnaceInfo, eventTypes } = gameData
    this.listen(furnaceInfo, eventTypes.longWenBagUpdate, this.refreshBagList)
    this.listen(app.eventBus, eventTypes.guide_click_btn, this.vmwareClickHandler)
  }

  /** Whether another hole has a pattern of the same kind. */
  private isBlocked({ attrBits }: LongWenItemInfo) {
    return gameData.furnaceInfo.isEquipedByPropertyId(this.hole.index, attrBits)
  }

  /** Sorts the bag itself: usable patterns first, the best of them on top. */
  private refreshBagList() {
    const bag = gameData.furnaceInfo.longWenBagItemLst
    const blocked = new Set(bag.filter((pattern) => this.isBlocked(pattern)))
    const kind = ({ itemTemplate }: LongWenItemInfo) => itemTemplate ?? { quality: 0, category: 0 }
    bag.sort(
      (a, b) =>
        Number(blocked.has(a)) - Number(blocked.has(b)) ||
        kind(b).quality - kind(a).quality ||
        b.level - a.level ||
        kind(a).category - kind(b).category,
    )
    this.list.show(bag)
    this.getChildByName('txtRest').setString(`${bag.length}/${PATTERN_BAG_SIZE}`)
  }

  private insert(pattern: LongWenItemInfo) {
    if (this.isBlocked(pattern)) say('已经镶嵌了相同类型的龙纹！')
    else app.weaponMessageSender.sendLongWenInsert(this.hole.index, pattern.itemTemplateId, pattern.level)
  }

  /** The guide inserts the first pattern for the player. */
  private vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data !== GUIDECLICKTYPE.CLICK_LONGWEN_EQUIP) return
    const [first] = gameData.furnaceInfo.longWenBagItemLst
    if (first) this.insert(first)
    else print('引导的时候没有龙纹格子！')
  }
}
