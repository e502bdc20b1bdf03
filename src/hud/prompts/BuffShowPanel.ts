import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { BasePanel } from '../../ui/panels/BasePanel'
import { BuffItemView } from './BuffItemView'
import type { buffPanel } from './BuffShowPanel.layout'

const ROW = { width: 305, height: 82 }
const GAP = 1
/** Height of a row, including its share of the margins. */
const ROW_HEIGHT = 85
const MAX_HEIGHT = 360

/** The list of the own player's buffs. A tap outside closes it. */
export class BuffShowPanel extends BasePanel<typeof buffPanel> {
  override maskOpacity = MODEVALUETYPE.zero
  private buffs = gameData.buffInfo.buffList
  private readonly list = this.getChildByName('scrollView__1').setCallbacks(
    (index) => this.buffs[index] && new BuffItemView(this.buffs[index]),
    (index) => this.buffs[index]?.id ?? -1,
    this,
  )

  constructor() {
    super('buffPanel.ExportJson')
    this.listen(gameData.buffInfo, gameData.eventTypes.buff_listUpdate, this.updateView)
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
    this.showRows()
  }

  /** Keeps the rows while the buffs are the same. */
  private updateView() {
    if (!this.compareBuffList()) this.showRows()
  }
  private compareBuffList() {
    const { buffList } = gameData.buffInfo
    return buffList.length === this.buffs.length && buffList.every(({ id }, i) => id === this.buffs[i]?.id)
  }
  /** Aligns short lists with the same edge as long ones. */
  private showRows() {
    this.buffs = gameData.buffInfo.buffList
    const count = this.buffs.length
    const height = ROW_HEIGHT * count - 1
    const isTall = height > MAX_HEIGHT
    this.list.clearItems()
    this.list.setPosition(0, isTall ? 0 : MAX_HEIGHT - height)
    this.list.setViewSize({ width: ROW.width, height: isTall ? MAX_HEIGHT : height + 2 })
    this.list.setFormat(1, count, ROW, 0, GAP, true)
  }

  override onMaskTouched() {
    this.dispose()
  }
}
