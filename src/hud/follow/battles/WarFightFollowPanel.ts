import { app, gameData } from '../../../core/app'
import type { FrameCallback } from '../../../core/FrameTicker'
import { SecondCounter } from '../../../core/SecondCounter'
import type { RoleInfo } from '../../../data/player/RoleInfo'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import type { ScenePlayerInfo } from '../../../scene/infos/ScenePlayerInfo'
import { BattlePowerView } from '../../../ui/bars/BattlePowerView'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { FINE_CAREER_LEVEL, LevelBadge } from '../../../ui/number/LevelBadge'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { ScenePanelController } from '../../ScenePanelController'
import { CopyCountDownView } from '../CopyCountDownView'
import type { warSportsFightFollowPanel } from './WarFightFollowPanel.layout'

/** Seconds of a fight. */
const WHOLE_TIME = 100
const NUMBER_STYLE = 5
/** Frames between two searches for the opponent. */
const SEARCH_INTERVAL = 4
/** A role that begins on the left of this x walks to the left place, others to the right one. */
const MIDDLE = 1074
const LEFT_PLACE = 1000
const RIGHT_PLACE = 1100
/** The camp that stands on the left. */
const LEFT_CAMP = 1

/** A fight of one against one: the heads of both fighters at the top of the screen. */
export class WarFightFollowPanel extends BasePanel<typeof warSportsFightFollowPanel> {
  protected opponent: ScenePlayerInfo | undefined
  /** The side of the own player: 0 = left, 1 = right. */
  private mySide = 0
  private readonly sides = [this.newSide(1, 90), this.newSide(2, 627)]
  private readonly timeLabel = this.addChild(new ImageNumberLabel(), 3)
  private readonly timer = this.keep(new SecondCounter((left) => this.showTime(left)))
  private framesToSearch = 0

  constructor(protected readonly controller: ScenePanelController) {
    super('warSportsFightFollowPanel.ExportJson')
    this.timeLabel.setType(NUMBER_STYLE, undefined, 0.9)
    this.timeLabel.setPosition(361, 34)
    this.timeLabel.setNumber(this.restTime)
  }
  private newSide(number: 1 | 2, badgeX: number) {
    const level = new LevelBadge(this, 5, { isMirrored: number === 2 })
    level.move(badgeX, 4)
    level.show()
    const power = this.getChildByName(`fight${number}`).addChild(new BattlePowerView(false))
    return {
      level,
      power,
      head: this.getChildByName(`touXiangIcon${number}`),
      career: this.getChildByName(number === 1 ? 'caName0' : 'caName1'),
      name: this.getChildByName(`nameLabel${number}`),
      hp: this.getChildByName(`hpBar${number}`),
    }
  }

  override prepare() {
    const { headViewController, sceneInfo } = this.controller
    const { roleList } = sceneInfo
    const { playerInfo_hpUpdate, sceneInfo_roleRemove } = gameData.eventTypes
    headViewController.selfHeadView.hide()
    this.keep(
      new CopyCountDownView(() => {
        this.begin()
        this.timer.start(this.restTime)
      }),
    )
    this.everyFrame(this.search)
    this.listen(roleList, sceneInfo_roleRemove, ({ data }) => this.onRoleGone(data))
    if (roleList.selfRole) this.listen(roleList.selfRole, playerInfo_hpUpdate, this.setPlayerBloorInfo)
  }

  /** Lets the own role walk towards its opponent and fight by itself. */
  protected begin() {
    const { sceneModule, sceneInfo } = this.controller
    const { x, y } = sceneInfo.roleList.selfRole?.scenePos ?? { x: 0, y: 0 }
    const place = { x: x < MIDDLE ? LEFT_PLACE : RIGHT_PLACE, y }
    // Orders of the player would close what is open, even the question whether to reconnect.
    gameData.roleOrders.byItself(() => sceneModule.walkController.walkToPointAndFight(gameData.currentMapId, place))
  }
  /** Seconds until the end. Players who return to a fight after a lost connection have less than the whole time. */
  private get restTime() {
    const { stopTime = 0 } = gameData.copyInfo.curCopySceneInfo ?? {}
    const left = stopTime - gameData.serverTime.getServerTimeSec()
    return left > 0 ? Math.min(left, WHOLE_TIME) : WHOLE_TIME
  }
  private showTime(left: number) {
    this.timeLabel.setNumber(left)
    if (!left) this.onTimeOver()
  }
  protected onTimeOver() {}

  // The opponent, who may arrive later than the own role

  private readonly search: FrameCallback = (_seconds, frames) => {
    this.framesToSearch -= frames
    if (this.framesToSearch > 0) return
    this.framesToSearch = SEARCH_INTERVAL
    const opponent = this.controller.sceneInfo.roleList.findNearestRole({ attackable: true })
    if (!opponent) return
    app.ticker.removeFrameCallback(this.search, this)
    this.meet(opponent)
  }
  private onRoleGone(role: ScenePlayerInfo) {
    if (role !== this.opponent) return
    this.opponent = undefined
    this.everyFrame(this.search)
  }
  protected meet(opponent: ScenePlayerInfo) {
    this.opponent = opponent
    this.mySide = this.getMySide(opponent)
    this.showFighter(this.mySide, gameData.selfPlayerInfo)
    this.showFighter(1 - this.mySide, opponent.roleInfo)
    this.setPlayerBloorInfo()
  }
  protected getMySide(opponent: ScenePlayerInfo): number {
    return opponent.warState === LEFT_CAMP ? 1 : 0
  }

  private showFighter(place: number, { level, career, careerLevel, roleName, fightValue }: RoleInfo) {
    const side = this.sides[place]
    if (!side) return
    side.level.setLevel(level)
    side.level.setBg(careerLevel >= FINE_CAREER_LEVEL)
    side.name.setString(roleName)
    side.head.loadOutPic(CAREERSEXTYPE.getPortraitPath(career, careerLevel))
    side.career.loadOutPic(CAREERSEXTYPE.getNameSignPath(career, careerLevel))
    side.power.setNum(fightValue, false)
  }
  /** Updates the health bars of both whenever the own role is hit. */
  private setPlayerBloorInfo() {
    const { opponent, mySide, sides } = this
    const { hp, totalHp } = gameData.selfPlayerInfo
    sides[mySide]?.hp.setPercent(percentOf(hp, totalHp))
    if (opponent) sides[1 - mySide]?.hp.setPercent(percentOf(opponent.getHp(), opponent.getMaxHp()))
  }

  override dispose() {
    if (this.released) return
    this.controller.headViewController.selfHeadView.updateView()
    super.dispose()
  }
}

const percentOf = (hp: number, totalHp: number) => (totalHp ? Math.floor((hp * 100) / totalHp) : 0)
