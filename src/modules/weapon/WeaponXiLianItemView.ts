import { app, gameData } from '../../core/app'
import { XiLianPropertyInfo } from '../../data/forge/XiLianPropertyInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { WeaponItemView } from './WeaponItemView'
import { WeaponXiLianBall } from './WeaponXiLianBall'
import type { weaponXiLianItemView } from './WeaponXiLianTabPanel.layout'

const { greenStr, redStr, system } = COLORTYPE

/**
 * Returns the lines of a slot, which do not depend on the worn piece. The slot is closed until the server has sent
 * them.
 */
export const linesOf = (category: number) =>
  gameData.furnaceInfo.xiLianInfos.get(category) ?? new XiLianPropertyInfo(category)

/** A slot in the list: open, with a ball per line; ready to be opened; or locked by the player's level. */
export class WeaponXiLianItemView extends WeaponItemView<typeof weaponXiLianItemView> {
  private readonly hint = this.addChild(app.uiFactory.newRichLabel(220, '1', system, 18), 10)
  private readonly balls = this.addChild(new WeaponXiLianBall(), 11)

  constructor(category: number, onOpen: () => void) {
    super(category, 'weaponXiLianItemView.ExportJson')
    this.hint.setPosition(110, 25)
    this.balls.setPosition(110, 35)
    onPress(this.getChildByName('btnOpen'), onOpen, { moveLimit: true })
    this.updateView()
    const { eventTypes, furnaceInfo } = gameData
    this.listen(furnaceInfo, eventTypes.weapon_xilianUpdate, this.updateView)
    this.listen(app.eventBus, eventTypes.weapon_xilianFreeNum, this.updateView)
  }

  protected override updateView() {
    const { category, piece } = this
    const lines = linesOf(category)
    const isReached = lines.isLvCover()
    const isOpen = isReached && lines.isOpenXiLian
    const isWaiting = isReached && !isOpen
    const name = lines.openLvTemplate?.name ?? ''
    this.grid.setInfo(isOpen ? piece : undefined)
    this.getChildByName('txt0').setString(isOpen ? (piece?.template?.name ?? name) : '洗炼部位：')
    this.showName(isOpen ? '' : name)
    this.showDot(lines.canXiLian(false, true))
    this.balls.setVisible(isOpen)
    this.balls.show(lines.rollPropertyIst.map(({ quality }) => quality))
    this.hint.setVisible(!isOpen)
    if (!isReached) this.hint.setString(`等级达到[${greenStr}]${lines.getCanDoNum()}[-]级开启`)
    else this.hint.setString(piece ? `[${greenStr}]点击装备图标开启[-]` : `[${redStr}]当前部位没有装备[-]`)
    this.getChildByName('lock').setVisible(!isOpen)
    for (const part of ['bg1', 'txtOpen', 'btnOpen'] as const) this.getChildByName(part).setVisible(isWaiting)
  }
}
