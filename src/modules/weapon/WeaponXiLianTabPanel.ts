import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { XiLianPropertyInfo } from '../../data/forge/XiLianPropertyInfo'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { LockablePropertyInfo } from '../../data/items/LockablePropertyInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE, ItemQuality } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { onPress } from '../../ui/display/onPress'
import { CellCompareView } from '../../ui/grids/CellCompareView'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { legibleColor } from '../../ui/text/legibleColor'
import { gainText } from '../../ui/tips/propertyTexts'
import { allCategories, WeaponListTabPanel } from './WeaponListTabPanel'
import type { WeaponModule } from './WeaponModule'
import { linesOf, WeaponXiLianItemView } from './WeaponXiLianItemView'
import type { weaponXiLianPanel } from './WeaponXiLianTabPanel.layout'

/** The nodes of each line, and y of its text. */
const lineNodes = [
  { lock: 'cbs0', lockName: 'cbt0', open: 'btp0', y: 340 },
  { lock: 'cbs1', lockName: 'cbt1', open: 'btp1', y: 294 },
  { lock: 'cbs2', lockName: 'cbt2', open: 'btp2', y: 248 },
  { lock: 'cbs3', lockName: 'cbt3', open: 'btp3', y: 202 },
] as const
const BEST_QUALITY = ItemQuality.orange
/** Milliseconds for which a change of the score is shown. */
const CHANGE_SHOWN = 2000
const CHANGE_GAP = 15

/** Rolls new lines for a slot. They apply to any piece that is worn there. */
export class WeaponXiLianTabPanel extends WeaponListTabPanel<typeof weaponXiLianPanel> {
  private readonly grid = this.getChildByName('cell0').addChild(app.uiFactory.newItemGrid())
  private readonly bestGrid = this.getChildByName('cell1').addChild(app.uiFactory.newItemGrid())
  private readonly stones = this.getChildByName('needItemCell').addChild(new CellCompareView())
  private readonly free = this.newText(200, COLORTYPE.brown, 665, 83, 2)
  private readonly lines = lineNodes.map(({ y }) => this.newText(500, COLORTYPE.system, 533, y, 4))
  private score = 0
  private forgetChange = () => {}

  constructor(place: TabPlace<WeaponModule>) {
    super(place, 'weaponXiLianPanel.ExportJson')
    const useIngots = this.getChildByName('checkBox1')
    useIngots.extendTouchArea(0, -7, 333, 14)
    for (const [i, { lock, open }] of lineNodes.entries()) {
      this.getChildByName(lock).extendTouchArea(0, -7, 40, 14)
      this.getChildByName(lock).setHandler(this, () => this.toggleLock(i))
      onPress(this.getChildByName(open), () => this.openLine(i))
    }
    onPress(this.getChildByName('btn0'), () => this.roll(), { ignoresSecondTap: true })
    this.atEnd(() => this.forgetChange())
    this.showList()
    const { eventTypes, furnaceInfo } = gameData
    this.listen(furnaceInfo, eventTypes.weapon_xilianUpdate, this.refreshXiLian)
    this.listen(app.eventBus, eventTypes.weapon_xilianFreeNum, this.freeNumUpdate)
  }
  private newText(width: number, color: number, x: number, y: number, depth: number) {
    const text = app.uiFactory.newRichLabel(width, '', color, 20)
    text.setPosition(x, y)
    return this.getChildByName('detail').addChild(text, depth)
  }

  // List

  protected override getCategories() {
    return allCategories
  }
  protected newRow = (category: number) => new WeaponXiLianItemView(category, () => this.openPlace(category))

  /** Returns the highest category with a free roll. */
  protected getDefaultCategory() {
    const free = allCategories.filter((category) => linesOf(category).canXiLian(false, true))
    return free.length ? Math.max(...free) : CATEGORYTYPE.WUQI
  }

  protected override select(category: number | undefined) {
    for (const { lock, lockName } of lineNodes) {
      this.getChildByName(lock).setSelectState(false)
      for (const name of [lock, lockName] as const) this.getChildByName(name).setVisible(true)
    }
    super.select(category)
  }

  // Piece

  private get info() {
    return linesOf(this.category ?? 0)
  }

  protected showPiece(piece: ItemInfo) {
    this.showLines(piece)
    this.score = this.info.getScore()
    this.getChildByName('txtScore').setString(this.score)
    this.showChange(0)
  }
  private refreshXiLian() {
    const { piece, info } = this
    if (!piece) return
    this.showLines(piece)
    const score = info.getScore()
    this.getChildByName('txtScore').setString(score)
    if (!score || score === this.score) return
    this.showChange(score - this.score)
    this.score = score
  }

  private showLines(piece: ItemInfo) {
    this.grid.setInfo(piece)
    this.bestGrid.setInfo(withBestLines(piece))
    for (const [i, { lock, open }] of lineNodes.entries()) {
      const line = this.info.getPropertyByIndex(i)
      const isOpen = line !== undefined && line.id > 0
      this.getChildByName(open).setVisible(!isOpen)
      if (isOpen) this.getChildByName(lock).setSelectState(line.isLock)
      this.lines[i]?.setString(isOpen ? lineText(line) : '未开启')
    }
    this.showLocks()
    this.freeNumUpdate()
  }

  /** Shows for a while how the last roll has changed the score. */
  private showChange(change: number) {
    this.forgetChange()
    const score = this.getChildByName('txtScore')
    const arrow = this.getChildByName('arrowPos')
    const amount = this.getChildByName('txtSub')
    arrow.setVisible(change !== 0)
    amount.setString(change ? Math.abs(change) : '')
    if (!change) return
    arrow.setFrame(change > 0 ? 'iconNew/arrowSmall.png' : 'iconNew/arrowDownSmall.png')
    amount.setColor(legibleColor(change > 0 ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.white))
    arrow.setPositionX(score.x + score.width + CHANGE_GAP)
    amount.setPositionX(arrow.x + CHANGE_GAP)
    this.forgetChange = after(CHANGE_SHOWN, () => this.showChange(0))
  }

  /** At least one line must stay unlocked. */
  private showLocks() {
    const { length } = this.lockedLines
    const lines = this.info.rollPropertyIst.length
    if (length < lines) {
      for (const { lock, lockName } of lineNodes) {
        if (this.getChildByName(lock).getSelectState()) continue
        for (const name of [lock, lockName] as const) this.getChildByName(name).setVisible(length + 1 < lines)
      }
    }
    this.showCosts()
  }
  private get lockedLines() {
    return lineNodes.flatMap(({ lock }, i) => (this.getChildByName(lock).getSelectState() ? [i + 1] : []))
  }

  /** The costs rise with each locked line. */
  private showCosts() {
    const { stones, ingots } = this.costs
    this.getChildByName('txtStr').setString(`消耗${ingots}元宝必定洗炼出紫色以上属性`)
    this.stones.setInfo(gameData.templates.itemTemplateList.xilianStone, stones)
  }
  private get costs() {
    const row = gameData.templates.xiLianTemplateList.getInfo(this.category ?? 0)
    const { length } = this.lockedLines
    return { stones: row?.itemNumLst[length] ?? 0, ingots: row?.needYBLst[length] ?? 0, line: row?.openCostMoney ?? 0 }
  }
  private freeNumUpdate() {
    const { xiLianFreeNum } = gameData.selfPlayerInfo
    const count = `（${xiLianFreeNum}`
    this.free.setString(`${xiLianFreeNum ? count : `[${COLORTYPE.redStr}]${count}[-]`}/3免费次数）`)
  }

  // Actions

  private toggleLock(i: number) {
    const { info } = this
    const box = this.getChildByName(lineNodes[i]?.lock ?? 'cbs0')
    const line = info.getPropertyByIndex(i)
    if (!line) return box.setSelectState(false)
    info.chooseLock(line, box.getSelectState())
    app.weaponMessageSender.sendXiLianLock(info.categoryId, i + 1, line.isLock)
    this.showLocks()
  }

  private roll() {
    const { info, lockedLines, costs } = this
    if (!info.isOpenXiLian) return
    const { bagInfo, selfPlayerInfo, templates } = gameData
    const stones = bagInfo.getItemCountByTempId(templates.itemTemplateList.xilianStone)
    if (!selfPlayerInfo.xiLianFreeNum && stones < costs.stones)
      return say(`背包${info.xilianStionItemtemplateInfo?.name}不足够！`)
    const payIngots = this.getChildByName('checkBox1').getSelectState()
    if (payIngots && !hasIngots(MONEYTYPE.yb, costs.ingots)) return
    gameData.furnaceInfo.xiLianRequest.send(() =>
      app.weaponMessageSender.sendXiLian(info.categoryId, lockedLines, { payIngots }),
    )
  }

  /** Opens a slot with its first line for free. Further lines cost ingots. */
  private openLine(i: number) {
    const { info, costs } = this
    const { categoryId } = info
    if (!i || !info.isOpenXiLian) return app.weaponMessageSender.sendXiLianOpen(categoryId, 1)
    const question = `是否花费[${COLORTYPE.greenStr}]${costs.line}元宝[-]（优先绑元）开启？`
    const okHandler = () => {
      if (!hasIngots(MONEYTYPE.bybFirst, costs.line)) return
      gameData.furnaceInfo.xiLianRequest.send(() =>
        app.weaponMessageSender.sendXiLianOpen(categoryId, info.nextOpenIndex()),
      )
    }
    gameData.ask(question, okHandler)
  }
  private openPlace(category: number) {
    if (gameData.bagInfo.getEquipByPos(category)) app.weaponMessageSender.sendXiLianOpen(category, 1)
    else say('当前部位没有装备!')
    this.select(category)
  }
}

function hasIngots(type: number, amount: number) {
  const isEnough = gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(type, amount)
  if (!isEnough) say('元宝不足够!', COLORTYPE.red)
  return isEnough
}

/** Returns a text like "攻击+120(40-200)" in the color of its quality. */
function lineText({ id, value, quality }: LockablePropertyInfo) {
  const isPercent = PROPERTYTYPE.isPercentProperty(id)
  const range = rangeOf(id).map((bound) => (isPercent ? bound / 100 : bound))
  return `${COLORTYPE.colorTextByQuality(gainText({ id, value }), quality)}(${range.join('-')}${isPercent ? '%' : ''})`
}
const rangeOf = (id: number) => gameData.templates.propertyTemplateList.getProperty(id)?.xiLianBestNumLst ?? []

/** Returns a copy of the piece whose tip shows the best possible lines. */
function withBestLines(piece: ItemInfo) {
  const best = piece.getClone()
  const { category } = piece
  const info = new XiLianPropertyInfo(category)
  const ids = gameData.templates.xiLianTemplateList.getInfo(category)?.bestPrperty ?? []
  info.isOpenXiLian = true
  info.rollPropertyIst = ids.map((id, i) => {
    const [, value = 0] = rangeOf(id)
    return new LockablePropertyInfo({ lineIndex: i + 1, id, value, maxValue: value, quality: BEST_QUALITY })
  })
  best.isXiLianMaxShow = true
  best.xiLianPropertyInfo = info
  return best
}
