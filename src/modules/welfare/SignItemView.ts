import { app, gameData } from '../../core/app'
import type { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { ItemQuality } from '../../data/types/ColorType'
import { FULL_WEEK, WEEK } from '../../data/welfare/signRules'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'

const SIZE = 82
const LOWEST_QUALITY = ItemQuality.green
const HIGHEST_QUALITY = ItemQuality.pink

/** The mark of each state, with its scale. */
const marks = {
  signed: ['flagNew/ui_hasGotFlag.png', 0.8],
  /** The player can sign in today. */
  today: ['cellNew/ui_cellImg14.png', 0.9],
  missed: ['flagNew/ui_buqianFlag.png', 0.8],
  later: undefined,
  /** The gift for a complete week. */
  earned: ['cellNew/ui_cellImg14.png', 0.9],
} as const

/** The gift for a day of the week, with its state. */
export class SignItemView extends NxNode {
  private readonly ground = this.addMiddle(app.uiFactory.newNxSprite())
  private readonly grid = this.addMiddle(
    app.uiFactory.newItemGrid({ ownTouch: false, cellBackground: false, qualityGround: false }),
  )
  private readonly flag = this.addMiddle(app.uiFactory.newNxSprite())

  constructor(
    readonly day: number,
    onTap: (cell: SignItemView) => void,
  ) {
    super()
    this.setContentSize(SIZE, SIZE)
    this.setAnchorPoint(0.5, 0.5)
    onPress(this, () => onTap(this))
  }
  private addMiddle<N extends NxNode>(node: N) {
    node.setAnchorPoint(0.5, 0.5)
    node.setPosition(SIZE / 2, SIZE / 2)
    return this.addChild(node)
  }

  get state(): keyof typeof marks {
    const { serverTime, welfareInfo } = gameData
    const today = serverTime.getWeekDay()
    if (welfareInfo.weekSignList.includes(this.day)) return 'signed'
    if (this.day === FULL_WEEK) return welfareInfo.weekSignList.length === WEEK ? 'earned' : 'later'
    if (this.day === today) return 'today'
    return this.day < today ? 'missed' : 'later'
  }
  updateState() {
    const mark = marks[this.state]
    this.flag.setVisible(mark !== undefined)
    if (!mark) return
    this.flag.setFrame(mark[0])
    this.flag.setScale(mark[1])
  }

  setGift(gift: DropBagTemplateInfo | undefined) {
    this.grid.setTempInfoId(gift?.templateId ?? 0)
    this.grid.setCount(gift?.count ?? 0)
    const quality = this.grid.getInfo()?.quality ?? 0
    const hasGround = LOWEST_QUALITY <= quality && quality <= HIGHEST_QUALITY
    this.ground.setVisible(hasGround)
    if (hasGround) this.ground.loadOutPic(`welfare/qualityBg${quality}.png`)
  }
  showTip() {
    this.grid.showTip()
  }
}
