import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import type { Point, Rect } from '../../platform/engine/EngineNode'
import type { ScenePlayerInfo } from '../../scene/infos/ScenePlayerInfo'
import { SpriteProgressBar } from '../../ui/display/SpriteProgressBar'
import { FINE_CAREER_LEVEL, LevelBadge } from '../../ui/number/LevelBadge'
import { BaseHeadView } from './BaseHeadView'

interface RoleHeadLook {
  plate: string
  plateX?: number
  scale: number
  portrait: Point
  hp: Point
  hpLength: number
  level: Point
  /** The area in which taps on the map belong to this bar, by its centre. */
  touchZone: Rect & { id: number }
}

/** The bar of a player. It also shows the level, and can be tapped. */
export abstract class RoleHeadView extends BaseHeadView<ScenePlayerInfo> {
  private readonly hpBar
  private readonly levelBadge
  private portraitPath = ''

  constructor(private readonly look: RoleHeadLook) {
    super()
    const { plate, plateX = 0, scale, portrait, hp, hpLength, level } = look
    const background = this.addChild(app.uiFactory.newNxSprite())
    background.setFrame(plate)
    background.setAnchorPoint(0, 0)
    background.setPosition(plateX, 0)
    background.setScale(scale)
    this.portrait.setPosition(portrait.x, portrait.y)
    this.portrait.setScale(scale)
    this.hpBar = this.addChild(new SpriteProgressBar('barNew/ui_playerHeadHp.png', hpLength), 3)
    this.hpBar.setScaleY(scale)
    this.hpBar.setPosition(hp.x, hp.y)
    this.levelBadge = new LevelBadge(this, 5, { scale })
    this.levelBadge.move(level.x, level.y)
    this.levelBadge.show()
    this.atEnd(() => app.removeTouchZone(look.touchZone.id))
  }

  protected override bind(target: ScenePlayerInfo) {
    super.bind(target)
    const { playerInfo_levelUpdate, playerInfo_careerInfoUpdate } = gameData.eventTypes
    this.listen(target.roleInfo, playerInfo_levelUpdate, this.updateRole)
    this.listen(target.roleInfo, playerInfo_careerInfoUpdate, this.updateRole)
  }
  protected override unbind(target: ScenePlayerInfo | undefined) {
    super.unbind(target)
    this.unlisten(target?.roleInfo)
  }

  override updateView() {
    super.updateView()
    if (!this.visible) return
    this.updateRole()
    const { id, x, y, width, height } = this.look.touchZone
    app.addTouchZone(id, x, y, width, height, () => this.onTap())
  }
  override hide() {
    super.hide()
    app.removeTouchZone(this.look.touchZone.id)
  }
  protected abstract onTap(): void

  private updateRole() {
    const role = this.getViewData()?.roleInfo
    if (!role) return
    const { career, careerLevel, level } = role
    this.levelBadge.setLevel(level)
    this.levelBadge.setBg(careerLevel >= FINE_CAREER_LEVEL)
    const portraitPath = CAREERSEXTYPE.getPortraitPath(career, careerLevel)
    if (portraitPath === this.portraitPath) return
    this.portraitPath = portraitPath
    this.portrait.loadOutPic(portraitPath)
    this.onCareerChanged(career, careerLevel)
  }
  protected onCareerChanged(_career: number, _careerLevel: number) {}

  protected override updateHp() {
    const target = this.getViewData()
    if (!target) return
    if (!target.getMaxHp()) return print('+++++++++++++最大生命值为0！+++++++++++++')
    this.hpBar.setPercent(Math.floor((target.getHp() * 100) / target.getMaxHp()))
  }
}
