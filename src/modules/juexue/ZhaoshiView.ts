import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { GIFTED_MANUAL, VIP_LEVEL, VIP_MOVE } from '../../data/juexue/giftedManual'
import type { JuexueTemplateInfo } from '../../data/tables/JuexueTemplateInfo'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { legibleColor } from '../../ui/text/legibleColor'
import { ListSlide } from './ListSlide'
import { ZhaoshiItem } from './ZhaoshiItem'
import type { zhaoshiView } from './ZhaoshiView.layout'

const MAX_MOVES = 19
/** The distance between two moves. */
const STEP = 181
const MOVES_IN_VIEW = 4
/** Manuals whose moves have only one level. */
const learnedOnce = [1, GIFTED_MANUAL]
const bonusParts = [
  'expNode',
  'tipLabel',
  'curPropertyLabel',
  'nextPropertyLabel',
  'curAddPropertyDesc',
  'nextAddPropertyDesc',
] as const

/** The moves of a manual: their effects, and the price for learning or raising them. */
export class ZhaoshiView extends NxNode<typeof zhaoshiView> {
  private readonly list = this.getChildByName('listView__1')
  private readonly arrows = [this.getChildByName('leftArrowBtn'), this.getChildByName('rightArrowBtn')] as const
  private readonly slide = this.keep(new ListSlide(this.list, this.arrows))
  private readonly itemGrid = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid())
  private readonly expBar = this.getChildByName('expNode').addChild(new ExpShowView(303, 24))
  private readonly isVip = gameData.selfPlayerInfo.vipLevel >= VIP_LEVEL
  private groupId = -1
  private items: readonly ZhaoshiItem[] = []
  private selected: ZhaoshiItem | undefined
  /** The number of materials at the last refresh. */
  private haveNum = 0
  private needCount = 0

  constructor() {
    super('zhaoshiView.ExportJson')
    this.list.setTouchEnabled(false)
    const [left, right] = this.arrows
    onPress(left, () => this.turn(-STEP))
    onPress(right, () => this.turn(STEP))
    onPress(this.getChildByName('upBtn'), () => this.raise())
    const { bagInfo, eventTypes, juexueInfo } = gameData
    this.listen(juexueInfo, eventTypes.playerInfo_updateJuexue, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(app.eventBus, eventTypes.guide_click_btn, this.vmwareClickHandler)
  }

  /** Shows a manual. If it is already open, the selected move stays. */
  setData(groupId: number, moveId = 1) {
    if (groupId === this.groupId) return
    this.groupId = groupId
    this.getChildByName('juexueTitleImg').loadOutPic(`juexue/ui_juexueTitle${groupId}.png`)
    this.list.removeAllItems()
    this.items = movesOf(groupId).map((move) => new ZhaoshiItem(move))
    for (const item of this.items) {
      onPress(item, () => this.select(item))
      this.list.pushItem(item)
    }
    this.slide.stop()
    this.list.updateLayout()
    this.showArrows(0)
    this.select(this.items.find(({ move }) => move.moveId === moveId) ?? this.items[0])
  }
  private select(selected: ZhaoshiItem | undefined) {
    this.selected = selected
    for (const item of this.items) item.setSelect(item === selected)
    this.updateView()
  }

  // Arrows

  private get end() {
    return STEP * Math.max(0, this.items.length - MOVES_IN_VIEW)
  }
  private turn(way: number) {
    const goal = this.list.getOffset() + way
    if (goal < 0 || goal > this.end) return
    this.slide.to(goal)
    this.showArrows(goal)
  }
  private showArrows(offset: number) {
    const [left, right] = this.arrows
    left.setVisible(offset > 0)
    right.setVisible(offset < this.end)
  }

  // Selected move

  private get learned() {
    return gameData.juexueInfo.myJuexueList.get(this.groupId)?.zhaoshiList
  }
  private updateView() {
    for (const item of this.items) item.setActive(this.learned?.has(item.move.moveId) ?? false)
    if (this.selected) this.showMove(this.selected.move)
    this.checkRedDot()
  }
  private showMove(move: JuexueTemplateInfo) {
    const { _groupId, moveId, _skillGroupId, _maxLv, _description } = move
    const learned = this.learned?.get(moveId)
    const { level = 0, count = 0 } = learned ?? {}
    const nextLevel = Math.min(level + 1, _maxLv)
    const skill = gameData.templates.skillTemplateList.getSkill(_skillGroupId)
    // The bonus of the special move names both levels, so its description is that of the present one.
    const showsBonus = this.isSpecial && this.isVip
    const values = skill?.descArgs[(showsBonus && learned ? level : nextLevel) - 1]?.split(',') ?? []
    const name = app.descriptionTable.getDescription(`zhaoshi${_groupId * 100 + moveId}`)
    this.getChildByName('zhaoshiName').setString(`${name}：`)
    this.getChildByName('skillDescLabel').setString(
      app.descriptionTable.getDescText(`skillDes${_skillGroupId}`, values),
    )

    this.getChildByName('getPathDesc').setString(showsBonus ? '技能等级：' : '获取途径：')
    this.getChildByName('getPathTxt').setString(showsBonus ? level : _description)
    for (const part of bonusParts) this.getChildByName(part).setVisible(showsBonus)
    if (showsBonus && skill) this.showBonus(skill, level, count)

    const isDone = learned !== undefined && learnedOnce.includes(_groupId)
    const hasPrice = !isDone && _groupId !== GIFTED_MANUAL
    this.getChildByName('hasActivedFlag').setVisible(isDone && !this.isSpecial)
    this.getChildByName('cellImg').setVisible(hasPrice)
    if (hasPrice) this.showPrice(move, nextLevel)
    const button = this.getChildByName('upBtn')
    const canGrow = this.isSpecial || level < _maxLv
    button.setVisible(hasPrice || (this.isSpecial && !this.isVip))
    button.setCaption(this.isSpecial ? '成为VIP4' : !canGrow ? '已满级' : learned ? '升级' : '领悟')
    setNxBtnEnabled(button, canGrow)
  }
  private get isSpecial() {
    return this.groupId === GIFTED_MANUAL && this.selected?.move.moveId === VIP_MOVE
  }

  private showPrice({ _zsNeedItem }: JuexueTemplateInfo, level: number) {
    const { propId = 0, needCount = 0 } = _zsNeedItem[level] ?? {}
    this.haveNum = gameData.bagInfo.getItemCountByTempId(propId)
    this.needCount = needCount
    this.itemGrid.setTempInfoId(propId)
    const label = this.getChildByName('needCountLabel')
    label.setString(`${this.haveNum}/${needCount}`)
    label.setColor(legibleColor(needCount > this.haveNum ? COLORTYPE.red : COLORTYPE.green, COLORTYPE.white))
  }
  /** Experience is stored in hundredths. */
  private showBonus({ costItems, effectParams }: SkillTemplateInfo, level: number, experience: number) {
    const bonusAt = (level: number) => effectParams[level - 1]?.[0]?.value ?? 0
    const isTop = level >= effectParams.length
    const [[needed = 0] = []] = costItems[isTop ? level - 1 : level] ?? []
    this.getChildByName('curPropertyLabel').setString(`+${bonusAt(level)}`)
    this.getChildByName('nextPropertyLabel').setString(isTop ? '已满级' : `+${bonusAt(level + 1)}`)
    this.expBar.setNum(Math.floor(experience / 100), Math.floor(needed / 100))
  }

  private checkRedDot() {
    for (const item of this.items) {
      const isWaiting = item.checkRedDot()
      if (item === this.selected) this.getChildByName('upBtn').setRedDot(isWaiting)
    }
  }

  private raise() {
    const { selected, groupId } = this
    const { visible, touchEnabled } = this.getChildByName('upBtn')
    // The guide also calls this when the button is hidden or disabled.
    if (!selected || !visible || !touchEnabled) return
    if (this.isSpecial) return app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.vip])
    if (this.haveNum < this.needCount) return say('材料不足')
    const { moveId } = selected.move
    gameData.juexueInfo.takeStep(groupId, () => {
      if (this.learned?.has(moveId)) app.selfDataMessageSender.sendUpdateJuexueZhaoshi(groupId, moveId)
      else app.selfDataMessageSender.sendActiveJuexueZhaoshi(groupId, moveId)
    })
  }
  private vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_LINGWU) this.raise()
  }
}

function movesOf(groupId: number) {
  const moves: JuexueTemplateInfo[] = []
  for (let moveId = 1; moveId <= MAX_MOVES; moveId++) {
    const move = gameData.templates.juexueTemplateList.getTempInfo(groupId, moveId)
    if (!move) break
    moves.push(move)
  }
  return moves
}
