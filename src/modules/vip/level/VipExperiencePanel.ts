import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { GUIDECLICKTYPE } from '../../../data/types/GuideClickType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { onQuietPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { vipExperiencePanel } from './VipExperiencePanel.layout'

/** Offers the VIP trial. Closing it starts the trial, too. Afterwards, it leads to the VIP cards. */
export class VipExperiencePanel extends BasePanel<typeof vipExperiencePanel> {
  private readonly isOffer = !gameData.vipInfo.isVipExperience() && !gameData.vipInfo.isVipExperienceToConfirm()

  constructor() {
    super('vipExperiencePanel.ExportJson')
    this.getChildByName('Image_5').setFrame(this.isOffer ? 'flagNew/lijitiyan.png' : 'flagNew/jihuoVIP.png')
    onQuietPress(this.getChildByName('btn'), () => this.onButton())
    onQuietPress(this.getChildByName('closeBtn'), () => this.close())
    this.listen(app.eventBus, gameData.eventTypes.guide_click_btn, this.onGuide)
  }

  private onGuide({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_VIP) this.onButton()
  }
  private onButton() {
    if (!this.isOffer) app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.vip])
    this.close()
  }
  private close() {
    if (this.isOffer) app.vipMessageSender.sendVipExperience()
    this.dispose()
  }
}
