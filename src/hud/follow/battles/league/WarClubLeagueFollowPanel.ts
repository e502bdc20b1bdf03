import { app, gameData } from '../../../../core/app'
import type { FrameCallback } from '../../../../core/FrameTicker'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import type { CountDownTools } from '../../../../ui/bars/CountDownTools'
import type { ScenePanelController } from '../../../ScenePanelController'
import { BaseWarFollowPanel } from '../../BaseWarFollowPanel'
import type { warClubLeagueFollowPanel } from './WarClubLeagueFollowPanel.layout'

const slots = [0, 1, 2] as const
const holders = ['无', '红方', '蓝方']
const BLUE = 2
/** The sides, in the colours of their camps on the map. */
const red = { name: '红方', color: 0xff8070, flag: 'iconNew/ui_flagIcon2.png' }
const blue = { name: '蓝方', color: 0x73a5f3, flag: 'iconNew/ui_flagIcon1.png' }
const STRIP_DEPTH = 11
/** Points below the upper edge. */
const STRIP_Y = 118

// The mark on the strip

const REST_X = -9
const LEFT_END = -198
const RIGHT_END = 182
/** Points that the mark moves with each message, by how many more fighters one side has there. */
const markSteps = [0, 4, 9]
const STEP = 0.7
/** Frames between two checks of who is present. */
const PRESENCE_INTERVAL = 90

/** A round of the guild league: both sides, and who holds the stronghold. */
export class WarClubLeagueFollowPanel extends BaseWarFollowPanel<typeof warClubLeagueFollowPanel> {
  private readonly mark = this.getChildByName('roundLayer')
  private markTarget = REST_X
  private clock: CountDownTools | undefined
  private framesToUpdate = 0

  constructor(controller: ScenePanelController) {
    super(controller, 'warClubLeagueFollowPanel.ExportJson')
  }
  protected override getWarInfo() {
    return gameData.warInfo.warClubLeagueInfo
  }
  protected override getCountDownData() {
    return 0
  }
  /** The time comes with the first battle message. After that it runs by itself. */
  protected override getTimerData(): readonly [caption: string, seconds: number] | undefined {
    const { ocuTime } = this.getWarInfo()
    return ocuTime ? ['本轮剩余时间:', ocuTime] : undefined
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('liansai01')
  }

  override prepare() {
    super.prepare()
    const info = this.getWarInfo()
    const strip = this.keep(app.layerManager.hudLayer.addChild(this.getChildByName('scoreLayer'), STRIP_DEPTH))
    strip.setPosition(gameData.screenWidth / 2, gameData.screenHeight - STRIP_Y)
    for (const slot of slots) {
      this.getChildByName(`txt0Name${slot}`).setString(info.player0Lst[slot]?.name ?? '')
      this.getChildByName(`txt1Name${slot}`).setString(info.player1Lst[slot]?.name ?? '')
    }
    this.listen(info, gameData.eventTypes.war_club_league_battle_info, this.updateBattleInfo)
    this.updateBattleInfo()
    this.updatePresence()
    this.everyFrame(this.tickTao)
  }

  /** The own side comes first, whether it is red or blue. */
  private showColors() {
    const [own, others] = this.getWarInfo().ocuMyType === BLUE ? [blue, red] : [red, blue]
    this.getChildByName('own').setString(own.name)
    this.getChildByName('others').setString(others.name)
    for (const name of ['own', 'txtLeft'] as const) this.getChildByName(name).setColor(own.color)
    for (const name of ['others', 'txtRight'] as const) this.getChildByName(name).setColor(others.color)
    this.getChildByName('leftFlag').setFrame(own.flag)
    this.getChildByName('rightFlag').setFrame(others.flag)
  }
  private updateBattleInfo() {
    const { ocuType, ocu0Score, ocu1Score, ocuLeftNum, ocuRightNum } = this.getWarInfo()
    this.clock ??= this.initTimeView()
    this.showColors()
    const holder = holders[ocuType]
    if (holder) this.getChildByName('txtOcu').setString(holder)
    this.getChildByName('txt0Score').setString(ocu0Score)
    this.getChildByName('txt1Score').setString(ocu1Score)
    this.getChildByName('txtLeft').setString(ocuLeftNum)
    this.getChildByName('txtRight').setString(ocuRightNum)
    this.moveScoreMarker(ocuLeftNum, ocuRightNum)
  }

  /**
   * Each message pulls the mark a little towards the side with more fighters. It returns to the middle when nobody is at
   * the stronghold.
   */
  private moveScoreMarker(left: number, right: number) {
    const { mark } = this
    app.ticker.removeFrameCallback(this.slideMark, this)
    if (!left && !right) return mark.setPositionX(REST_X)
    const way = markSteps[Math.min(Math.abs(left - right), 2)] ?? 0
    this.markTarget = left > right ? Math.max(LEFT_END, mark.x - way) : Math.min(RIGHT_END, mark.x + way)
    this.everyFrame(this.slideMark)
  }
  private readonly slideMark: FrameCallback = (_seconds, frames) => {
    const { mark, markTarget } = this
    const way = markTarget - mark.x
    const step = Math.min(Math.abs(way), STEP * frames)
    mark.setPositionX(mark.x + Math.sign(way) * step)
    if (mark.x === markTarget) app.ticker.removeFrameCallback(this.slideMark, this)
  }

  // Fighters who have left the battle

  private readonly tickTao: FrameCallback = (_seconds, frames) => {
    this.framesToUpdate -= frames
    if (this.framesToUpdate <= 0) this.updatePresence()
  }
  private updatePresence() {
    this.framesToUpdate = PRESENCE_INTERVAL
    const { player0Lst, player1Lst } = this.getWarInfo()
    for (const slot of slots) {
      this.getChildByName(`txtTao${slot}`).setVisible(this.isGone(player0Lst[slot]))
      this.getChildByName(`txtPao${slot}`).setVisible(this.isGone(player1Lst[slot]))
    }
  }
  private isGone(fighter: WarRankInfo | undefined) {
    return !!fighter && !this.controller.sceneInfo.roleList.getRole(fighter.id)
  }
}
