import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { legibleColor } from '../../../ui/text/legibleColor'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

const NUMBER_STYLE = 11

/** Opens the VIP window. Shows the own VIP level, or the remaining time of a trial. */
export class MenuVipIcon extends BaseMoveEffecIconView {
  private readonly level = this.icon.addChild(new ImageNumberLabel(), 3)
  private readonly flag = this.icon.addChild(app.uiFactory.newNxSprite(), 4)
  private readonly timeLabel = this.icon.addChild(app.uiFactory.newNxLabel(16), 3)

  constructor(owner: LocalIconController) {
    super(owner, 'sceneIconNew/ui_chargeIcon.png')
    this.icon.setCascadeOpacityEnabled(true)
    this.level.setType(NUMBER_STYLE)
    this.level.setPosition(35, 38)
    this.flag.setPosition(35, 38)
    this.timeLabel.setPosition(36, -6)
    this.timeLabel.setColor(legibleColor(COLORTYPE.green, COLORTYPE.white))
    this.timeLabel.enableOutline()
    this.setPosition(361, gameData.screenHeight - 38)
    this.setCallback(() => app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.vip]))
  }
  override start() {
    super.start()
    const { eventTypes, selfPlayerInfo, vipInfo } = gameData
    this.ties.listen(selfPlayerInfo, eventTypes.playerInfo_vipLevelUpdate, this.update)
    this.ties.listen(vipInfo, eventTypes.vip_InfoUpdate, this.update)
    this.ties.listen(app.eventBus, eventTypes.vip_experienceUpdate, this.update)
    this.ties.listen(app.eventBus, eventTypes.vip_experienceTimeUpdate, this.update)
    this.ties.listen(app.eventBus, eventTypes.vip_experienceTimeEnd, this.update)
  }

  override show() {
    this.update()
    super.show()
  }

  private update() {
    const { selfPlayerInfo, serverTime, vipInfo } = gameData
    const isTrial = vipInfo.isVipExperience()
    const level = isTrial ? 0 : selfPlayerInfo.vipLevel
    this.level.setNumber(level)
    this.level.setVisible(level > 0)
    this.flag.setFrame(isTrial ? 'flagNew/tiyan.png' : 'flagNew/weikaitong.png')
    this.flag.setVisible(level <= 0)
    this.timeLabel.setString(isTrial ? serverTime.minutesToHourMinStr(vipInfo.vipExperienceTime) : '')
  }
}
