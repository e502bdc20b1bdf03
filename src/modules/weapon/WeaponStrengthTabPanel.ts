import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { OneRequest } from '../../core/OneRequest'
import { getDotValue } from '../../core/utils/numberTexts'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { onPress } from '../../ui/display/onPress'
import { setGray } from '../../ui/display/setGray'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { legibleColor } from '../../ui/text/legibleColor'
import { lv } from '../../ui/text/lv'
import { WeaponListTabPanel } from './WeaponListTabPanel'
import type { WeaponModule } from './WeaponModule'
import { WeaponStrengthItemView } from './WeaponStrengthItemView'
import type { weaponStrengthenPanel } from './WeaponStrengthTabPanel.layout'

const BAR_WIDTH = 536
const BAR_HEIGHT = 23
const NAME_WIDTH = 60
const VALUE_WIDTH = 70
const COIN_GAP = 5

/** Strengthens worn pieces for copper, step by step. */
export class WeaponStrengthTabPanel extends WeaponListTabPanel<typeof weaponStrengthenPanel> {
  private readonly battlePower = this.getChildByName('powerPos').addChild(new BattlePowerView())
  private readonly grid = this.getChildByName('cell0').addChild(app.uiFactory.newItemGrid())
  private readonly nextGrid = this.getChildByName('cell1').addChild(app.uiFactory.newItemGrid())
  /** Pairs of the attribute now and at the next level. */
  private readonly properties = [
    [this.newProperty('propPos0'), this.newProperty('nextPropPos0')],
    [this.newProperty('propPos1'), this.newProperty('nextPropPos1')],
  ] as const
  private readonly bar = this.getChildByName('barPos').addChild(new ExpShowView(BAR_WIDTH, BAR_HEIGHT))
  private readonly step = new OneRequest()
  /** The piece that is raised automatically. */
  private autoPiece: ItemInfo | undefined
  private framesSinceStep = 0

  constructor(place: TabPlace<WeaponModule>) {
    super(place, 'weaponStrengthenPanel.ExportJson')
    onPress(this.getChildByName('buttonOne'), () => this.strengthen())
    onPress(this.getChildByName('buttonAuto'), () => (this.autoPiece ? this.cancelAuto() : this.startAuto()), {
      ignoresSecondTap: true,
    })
    this.showList()
    this.showBattlePower()
    const { bagInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.showBattlePower)
    this.listen(bagInfo, eventTypes.weapon_strengthenReturn, this.onStrengthenReturn)
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.showCost)
  }
  private newProperty(place: 'propPos0' | 'propPos1' | 'nextPropPos0' | 'nextPropPos1') {
    return this.getChildByName(place).addChild(new PropertyItem(NAME_WIDTH, VALUE_WIDTH))
  }

  // List

  protected newRow = (category: number) => new WeaponStrengthItemView(category)

  /** Returns the slot of the weakest piece that the player can easily pay for. */
  protected getDefaultCategory() {
    const pieces = this.getCategories().flatMap((category) => gameData.bagInfo.getEquipByPos(category) ?? [])
    const affordable = pieces.filter((piece) => piece.canStrength(false, true))
    const lowest = Math.min(...affordable.map(({ qhLevel }) => qhLevel))
    return (affordable.find(({ qhLevel }) => qhLevel === lowest) ?? pieces[0])?.category
  }

  protected override select(category: number | undefined) {
    this.cancelAuto()
    super.select(category)
  }

  // Piece

  protected showPiece(piece: ItemInfo) {
    this.showGrids()
    this.showLevel(piece)
    this.showProgress(piece)
  }

  /** The cells do not change while a piece is raised automatically. */
  private showGrids() {
    const { piece } = this
    if (!piece || this.autoPiece) return
    const next = piece.getClone()
    if (!isFinished(piece)) next.qhLevel++
    this.grid.setInfo(piece)
    this.nextGrid.setInfo(next)
  }

  private showLevel(piece: ItemInfo) {
    const { qhLevel, progressValue } = piece
    const isAtEnd = isFinished(piece)
    this.getChildByName('txtCurLv').setString(lv(qhLevel))
    this.getChildByName('txtNextLv').setString(isAtEnd ? '已满级' : lv(qhLevel + 1))
    this.getChildByName('txtMax').setVisible(isAtEnd)
    this.getChildByName('txtPercent').setString(isAtEnd ? `MAX(超出${progressValue})` : '')
    for (const name of ['txt5', 'txtCost', 'money'] as const) this.getChildByName(name).setVisible(!isAtEnd)
    for (const name of ['buttonOne', 'buttonAuto'] as const) setGray(this.getChildByName(name), isAtEnd)
    this.showProperties(piece)
    this.showCost()
  }
  private showProperties(piece: ItemInfo) {
    const [now, next] = [0, 1].map((more) => levelOf(piece, more)?.getPropertyByCategoryId(piece.category))
    for (const [i, [row, nextRow]] of this.properties.entries()) {
      const property = isFinished(piece) ? undefined : now?.[i]
      const better = next?.[i]
      row.clear()
      nextRow.clear()
      if (!property) continue
      row.setValue(property.id, property.value, property.maxValue)
      if (better) nextRow.setValue(better.id, better.value, better.maxValue, 2 * better.value - property.value)
    }
  }
  private showCost() {
    const { piece } = this
    const cost = (piece && levelOf(piece)?.needMoney) ?? 0
    const label = this.getChildByName('txtCost')
    const isEnough = cost <= (gameData.selfPlayerInfo.moneyInfo.tb ?? 0)
    label.setString(getDotValue(cost))
    label.setColor(isEnough ? COLORTYPE.brown : legibleColor(COLORTYPE.red, COLORTYPE.brown))
    this.getChildByName('money').setPositionX(label.x + label.width + COIN_GAP)
  }

  /** If `isStep` is true, the bar is animated. */
  private showProgress(piece: ItemInfo, isStep = false) {
    const { qhLevel, progressValue, oldQhLevel, oldProgressValue } = piece
    const needed = levelOf(piece)?.needJindu ?? 0
    if (isFinished(piece)) this.bar.setNum(needed, needed)
    else if (!isStep) this.bar.setNum(progressValue, needed)
    else {
      const before = { level: oldQhLevel, value: oldProgressValue }
      this.bar.setTween(before, { level: qhLevel, value: progressValue }, needed)
    }
  }

  private showBattlePower() {
    const power = gameData.bagInfo.getBodyEquipAllStrengthPower()
    this.battlePower.setVisible(power > 0)
    if (power) this.battlePower.setNum(power)
  }

  // Steps

  private strengthen() {
    const { piece } = this
    if (piece?.canStrength(true)) this.step.send(() => app.weaponMessageSender.sendItemStrengthen(piece.id))
  }

  private startAuto() {
    const { piece } = this
    if (!piece?.canStrength(true)) return
    this.autoPiece = piece
    this.framesSinceStep = 0
    this.getChildByName('buttonAuto').setCaption('取消一键')
    this.everyFrame(this.tick)
  }
  private cancelAuto() {
    if (!this.autoPiece) return
    this.autoPiece = undefined
    this.getChildByName('buttonAuto').setCaption('一键强化')
    app.ticker.removeFrameCallback(this.tick, this)
    this.showGrids()
  }
  /** Sends a request at fixed intervals, without waiting for the answers. */
  private tick(_seconds: number, frames: number) {
    this.framesSinceStep += frames
    if (this.framesSinceStep < app.ticker.frames10) return
    this.framesSinceStep = 0
    const { autoPiece: piece } = this
    // Another piece may have been put on just now.
    if (piece && piece === this.piece && piece.canStrength(true)) app.weaponMessageSender.sendItemStrengthen(piece.id)
    else this.cancelAuto()
  }

  private onStrengthenReturn({ data: [success, itemId] }: EventOf<'weapon_strengthenReturn'>) {
    const { piece } = this
    this.step.answered()
    if (piece?.id !== itemId) return
    this.showGrids()
    this.showLevel(piece)
    this.showProgress(piece, success)
  }

  override hide() {
    super.hide()
    this.cancelAuto()
  }
}

function levelOf({ qhLevel, template }: ItemInfo, more = 0) {
  const level = Math.min(qhLevel + more, template?.strengthMaxLv ?? 0)
  return gameData.templates.strengthTemplateList.getInfo(level)
}
/** Whether the piece has reached its highest level. */
const isFinished = ({ qhLevel, template }: ItemInfo) => qhLevel >= (template?.strengthMaxLv ?? 0)
