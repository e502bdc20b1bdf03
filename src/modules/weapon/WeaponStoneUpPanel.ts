import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { gemTemplateFor, SOLD_GEM } from '../../data/forge/gemRules'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'
import type { weaponStoneUpPanel } from './WeaponStoneUpPanel.layout'

const COIN_GAP = 5

/** Raises a gem for ingots. Small gems reach the level that the shop sells at once. */
export class WeaponStoneUpPanel extends BasePanel<typeof weaponStoneUpPanel> {
  constructor(private readonly notice: EventOf<'weapon_StoneUp'>['data']) {
    super('weaponStoneUpPanel.ExportJson')
    const [, level, price] = notice
    this.showGem('cell0', 'txtValue0', level)
    this.showGem('cell1', 'txtValue1', Math.max(SOLD_GEM, level + 1))
    const cost = this.getChildByName('txtCost')
    cost.setString(price)
    const isRich = gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(MONEYTYPE.yb, price)
    cost.setColor(isRich ? COLORTYPE.brown : legibleColor(COLORTYPE.red, COLORTYPE.brown))
    this.getChildByName('money').setPositionX(cost.x + cost.width + COIN_GAP)
    onPress(this.getChildByName('btnDo'), () => this.upgrade())
    // The price no longer applies after a late answer to an earlier request.
    this.listen(gameData.furnaceInfo, gameData.eventTypes.weapon_gemUpdate, this.dispose)
  }
  private showGem(cell: 'cell0' | 'cell1', text: 'txtValue0' | 'txtValue1', level: number) {
    const gem = gemTemplateFor(this.notice[0], level)
    if (!gem) return
    const grid = app.uiFactory.newItemGrid({ ownTouch: false, cellBackground: false, qualityGround: false })
    this.getChildByName(cell).addChild(grid).setTempInfoId(gem.itemTemplateId)
    const [property] = gem.propertyList
    if (property) this.getChildByName(text).setString(`${PROPERTYTYPE.getPropertyName(property.id)}:${property.value}`)
  }

  private upgrade() {
    const [category, , price, position] = this.notice
    if (!gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)) return
    gameData.furnaceInfo.gemRequest.send(() =>
      app.weaponMessageSender.sendGemLevelUp(category, position, { payIngots: true }),
    )
    this.dispose()
  }
}
