import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { SOLD_GEM, soldGemFor } from '../../data/forge/gemRules'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { weaponStoneNoticePanel } from './WeaponStoneNoticePanel.layout'

/**
 * Shown if the bag has no suitable gem. It leads to the shop for an empty place, and to an upgrade for ingots
 * otherwise.
 */
export class WeaponStoneNoticePanel extends BasePanel<typeof weaponStoneNoticePanel> {
  constructor(private readonly notice: EventOf<'weapon_StoneNotice'>['data']) {
    super('weaponStoneNoticePanel.ExportJson')
    const [category, level] = notice
    const gemId = soldGemFor(category) + Math.max(0, level - SOLD_GEM)
    const grid = app.uiFactory.newItemGrid({ ownTouch: false, cellBackground: false, qualityGround: false })
    this.getChildByName('cell').addChild(grid).setTempInfoId(gemId)
    this.getChildByName('txtName').setString(gameData.templates.itemTemplateList.getItem(gemId)?.name ?? '')
    this.getChildByName('titleLabel').setString(level ? '升级宝石' : '宝石购买')
    this.getChildByName('jiantou').setVisible(level > 0)
    const button = this.getChildByName('btn')
    button.setCaption(level ? '升级' : '购买')
    onPress(button, () => this.onButton())
    // The price no longer applies after a late answer to an earlier request.
    this.listen(gameData.furnaceInfo, gameData.eventTypes.weapon_gemUpdate, this.dispose)
  }

  private onButton() {
    const [, level] = this.notice
    if (level) app.eventBus.announce(gameData.eventTypes.weapon_StoneUp, this.notice)
    else app.moduleManager.openModule(MODULETYPE.shop, [PANELTABTYPE.shopTab3])
    this.dispose()
  }
}
