import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { JuexueItem } from './JuexueItem'
import type { juexueMainView } from './JuexueMainView.layout'
import { ListSlide } from './ListSlide'

const manuals = [1, 5, 2, 3]
const notYet = [2, 3]
/** The distance between two manuals. */
const STEP = 250
const MANUALS_IN_VIEW = 3
const LAST_OFFSET = STEP * (manuals.length - MANUALS_IN_VIEW)

/** All manuals. The arrows wrap around at the ends. */
export class JuexueMainView extends NxNode<typeof juexueMainView> {
  private readonly list = this.getChildByName('listView__1')
  private readonly items = manuals.map((groupId) => new JuexueItem(groupId))
  private readonly slide: ListSlide

  constructor(
    groupId: number,
    private readonly onChosen: (groupId: number) => void,
  ) {
    super('juexueMainView.ExportJson')
    for (const item of this.items) {
      if (notYet.includes(item.groupId)) item.setOpen(false)
      onPress(item, () => this.choose(item), inList)
      this.list.pushItem(item)
    }
    this.select(groupId)
    const [left, right] = [this.getChildByName('leftArrowBtn'), this.getChildByName('rightArrowBtn')]
    this.slide = this.keep(new ListSlide(this.list, [left, right]))
    onPress(left, () => this.turn(-STEP))
    onPress(right, () => this.turn(STEP))
    const { bagInfo, eventTypes, juexueInfo, selfPlayerInfo } = gameData
    this.listen(juexueInfo, eventTypes.playerInfo_updateJuexue, this.checkRedDot)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.checkRedDot)
    this.listen(selfPlayerInfo, eventTypes.updateSelfYueliNum, this.checkRedDot)
  }

  private choose(item: JuexueItem) {
    this.select(item.groupId)
    if (item.isOpen) this.onChosen(item.groupId)
    else say('暂未开启，敬请期待')
  }
  private select(groupId: number) {
    for (const item of this.items) item.setSelect(item.groupId === groupId)
  }

  private turn(way: number) {
    const offset = this.list.getOffset()
    const [start, end] = way > 0 ? [0, LAST_OFFSET] : [LAST_OFFSET, 0]
    // The player may have dragged the list to a place between two manuals.
    this.slide.to(offset === end ? start : Math.min(Math.max(offset + way, 0), LAST_OFFSET))
  }

  private checkRedDot() {
    for (const item of this.items) item.checkRedDot()
  }
}
