import { app, gameData } from '../../core/app'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import type { ScenePlayerInfo } from '../../scene/infos/ScenePlayerInfo'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { MainMenuMoneyView } from './MainMenuMoneyView'
import { RoleHeadView } from './RoleHeadView'

/** Longer numbers are scaled down to fit on the plate. */
const POWER_DIGITS = 8

/** The own role's bar, with career, battle power and money. */
export class SelfHeadView extends RoleHeadView {
  private readonly careerSign = this.addChild(app.uiFactory.newNxSprite(), 6)
  private readonly powerView = this.addChild(new BattlePowerView(false), 6)
  private readonly moneyView = this.addChild(new MainMenuMoneyView(), 6)

  constructor() {
    super({
      plate: 'sceneIconNew/ui_selfHeadBg.png',
      plateX: 6,
      scale: 1,
      portrait: { x: 49, y: 45 },
      hp: { x: 96, y: 34 },
      hpLength: 206,
      level: { x: 92, y: 13.5 },
      touchZone: { id: 1, x: 158, y: gameData.screenHeight - 53, width: 316, height: 106 },
    })
    this.careerSign.setPosition(9, 59)
    this.powerView.setType({ logo: 3, numberStyle: 5, scale: 0.7 })
    this.powerView.setPosition(100, 99)
    this.moneyView.setPosition(106, 56)
  }

  protected override bind(target: ScenePlayerInfo) {
    super.bind(target)
    this.listen(target.roleInfo, gameData.eventTypes.playerInfo_fightValueUpdate, this.updateFightPower)
  }

  override updateView() {
    super.updateView()
    this.showFightPower(false)
  }
  private updateFightPower() {
    this.showFightPower(true)
  }
  private showFightPower(countsUp: boolean) {
    const { fightValue } = gameData.selfPlayerInfo
    this.powerView.setNum(fightValue, countsUp)
    this.powerView.setScale(Math.min(1, POWER_DIGITS / String(fightValue).length))
  }
  protected override onCareerChanged(career: number, careerLevel: number) {
    this.careerSign.loadOutPic(CAREERSEXTYPE.getNameSignPath(career, careerLevel))
  }

  protected onTap() {
    app.eventBus.announce(gameData.eventTypes.mainmenu_headClick)
  }
}
