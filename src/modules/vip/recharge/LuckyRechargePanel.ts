import { app, gameData } from '../../../core/app'
import { firstRechargeLooks } from '../../../data/activity/firstRechargeLooks'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { BattlePowerView } from '../../../ui/bars/BattlePowerView'
import { openRecharge } from '../../../ui/dialogs/purchase'
import type { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { glowAround } from '../../../ui/effects/glowAround'
import { newPanelFigure } from '../../../ui/effects/panelFigure'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { actLuckyRechargePanel } from './LuckyRechargePanel.layout'
import { showLook } from './showLook'

const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5', 'cell6'] as const

const PITCH = 114
const MAX_COLUMNS = 3

/** Returns the place of a reward. The rows are as equal as possible and centered. */
function placeOf(index: number, count: number) {
  const columns = Math.min(MAX_COLUMNS, count <= MAX_COLUMNS ? count : Math.ceil(count / 2))
  const column = index % columns
  const row = Math.floor(index / columns)
  const rows = Math.ceil(count / columns)
  return { x: (column - (columns - 1) / 2) * PITCH, y: ((rows - 1) / 2 - row) * PITCH }
}

/** The rewards of the first recharge, which are also claimed here. */
export class LuckyRechargePanel extends BasePanel<typeof actLuckyRechargePanel> {
  override maskOpacity = 160
  private readonly reward

  constructor() {
    super('actLuckyRechargePanel.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo, templates } = gameData
    const { openActivityTemplateList } = templates
    this.reward = openActivityTemplateList.getId(openActivityTemplateList.reChargeTempId)
    onPress(this.getChildByName('okBtn'), () => this.onButton())
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
    this.listen(app.eventBus, eventTypes.global_roleListShow, this.dispose)
    if (!this.reward) return

    this.showRewards(this.reward.awards[0]?.[0] ?? 0)
    this.showLooks()
    const container = this.getChildByName('btnEffect')
    glowAround(FIGURETYPE.LUCKY_RECHARGE_BTN_EFFECT, this.getChildByName('okBtn'), { container })
    this.updateButton()
    this.listen(openActivityInfo, eventTypes.openInfo_recordsUpdate, this.updateButton)
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.updateButton)
  }

  private showRewards(dropBagId: number) {
    const { selfPlayerInfo, templates } = gameData
    const rewards = templates.dropBagTemplateList
      .getLstBySex(dropBagId, selfPlayerInfo.career)
      .slice(0, cells.length)
      .map((row) => row.toItemInfo())
    for (const [i, name] of cells.entries()) {
      const cell = this.getChildByName(name)
      cell.addChild(app.uiFactory.newItemGrid()).setInfo(rewards[i])
      cell.setVisible(i < rewards.length)
      const { x, y } = placeOf(i, rewards.length)
      cell.setPosition(cell.x + x, cell.y + y)
    }
    this.showMount(rewards)
    this.showEffect(FIGURETYPE.LUCKY_RECHARGE_PURPLE_GOODS_EFFECT, this.getChildByName('cell1'))
    this.showEffect(FIGURETYPE.LUCKY_RECHARGE_RED_GOODS_EFFECT, this.getChildByName('cell2'))
  }
  /** Shows the mount from the rewards behind the player. */
  private showMount(rewards: readonly (ItemInfo | undefined)[]) {
    const brought = rewards.map((reward) => reward?.template?.effectParams[1])
    const mounts = gameData.templates.fashionTemplateList.getList(COMMONSTATICTYPE.style_Horse)
    const mount = mounts?.find(({ templateId }) => brought.includes(templateId))
    if (mount) newPanelFigure(mount.figureId, this.getChildByName('mountPos'))
  }
  private showLooks() {
    const looks = firstRechargeLooks[gameData.selfPlayerInfo.career]
    if (!looks) return
    const clothes = showLook(looks.clothes, this.getChildByName('rolePos'), { large: false })
    const weapon = showLook(looks.weapon, this.getChildByName('weaponPos'))
    this.getChildByName('battlePowerNodeLeft').addChild(new BattlePowerView()).setNum(clothes.battlePower)
    this.getChildByName('battlePowerNodeRight').addChild(new BattlePowerView()).setNum(weapon.battlePower)
    this.showEffect(FIGURETYPE.LUCKY_RECHARGE_ZHENFA_EFFECT, this.getChildByName('ringLeft'))
    this.showEffect(FIGURETYPE.LUCKY_RECHARGE_ZHENFA_EFFECT, this.getChildByName('ringRight'))
    this.showEffect(FIGURETYPE.LUCKY_RECHARGE_SHIZHUANG_EFFECT, this.getChildByName('glowPos'))
  }
  private showEffect(id: number, container: NxNode) {
    const position = { x: container.width / 2, y: container.height / 2 }
    app.effectFactory.attachEffect(id, { container, position, disposeOnEnd: false })
  }

  private get isPaid() {
    return gameData.selfPlayerInfo.moneyInfo.totalRecharge > 0
  }
  private updateButton() {
    this.getChildByName('btnLabel').setFrame(`flagNew/ui_openActBtnTitle_${this.isPaid ? 1 : 3}.png`)
    this.getChildByName('popBtn').setVisible(this.isPaid)
  }
  private onButton() {
    if (!this.isPaid) openRecharge()
    else if (this.reward) app.selfDataMessageSender.sendGetLeiChongAward(this.reward.id)
    this.dispose()
  }
}
