import { app, gameData } from '../../../core/app'
import type { ClubWarcraftInfoItem } from '../../../data/club/ClubWarcraftInfoItem'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseFollowPanel } from '../BaseFollowPanel'
import type { clubWarcraftFollowPanel } from './ClubWarcraftFollowPanel.layout'

const LIMITS = { score: 10_000, members: 99, flags: 9 }
/** Area types without a flag to fight for. */
const AREAS_WITHOUT_FLAG = [-1, 0, 9]
const FIRST_CAMP = 1
const flags = { first: 'iconNew/ui_flagIcon2.png', second: 'iconNew/ui_flagIcon1.png' }

/** The guild contest: how both guilds stand, and who is taking the flag at which the own role fights. */
export class ClubWarcraftFollowPanel extends BaseFollowPanel<typeof clubWarcraftFollowPanel> {
  private readonly fightBar = this.initFightBar()
  /** Whether the own role has just come to a flag. */
  private isNewFlag = false

  constructor(controller: ScenePanelController) {
    super(controller, 'clubWarcraftFollowPanel.ExportJson')
    this.fightBar.setVisible(false)
  }
  protected override getCountDownData() {
    return 0
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('zhengba02')
  }
  /** Returns the time until the battle begins, then until it ends. */
  protected override getTimerData(): readonly [caption: string, seconds: number] | undefined {
    const { beginTimer, finishTimer } = gameData.clubActivityInfo
    const now = gameData.serverTime.getServerTimeSec()
    if (beginTimer > now) return ['战斗开始倒计时:', beginTimer - now]
    return finishTimer > now ? ['本轮结束倒计时:', finishTimer - now] : undefined
  }

  override prepare() {
    super.prepare()
    const { clubActivityInfo, eventTypes } = gameData
    const { warState, areaType = 0 } = this.controller.sceneInfo.roleList.selfRole ?? {}
    const isFirst = warState === FIRST_CAMP
    this.getChildByName('ourFlag').setFrame(isFirst ? flags.first : flags.second)
    this.getChildByName('enemyFlag').setFrame(isFirst ? flags.second : flags.first)
    this.listen(clubActivityInfo, eventTypes.club_warcraft_clubInfo, this.updateView)
    this.listen(clubActivityInfo, eventTypes.club_warcraft_updateTimer, this.updateTimer)
    this.listen(clubActivityInfo, eventTypes.club_warcraft_pointInfo, ({ data }) => this.updatePointValue(data))
    this.listen(app.eventBus, eventTypes.changeAreaType, ({ data }) => this.enterArea(data))
    this.updateView()
    this.updateTimer()
    // A returning player may stand at a flag already.
    this.enterArea(areaType)
  }
  protected override initData() {
    app.clubActivityMessageSender.enterClubWarcraft()
  }

  private updateView() {
    const { ourWarcraftInfo, enemyWarcraftInfo } = gameData.clubActivityInfo
    this.showSide('our', ourWarcraftInfo)
    this.showSide('enemy', enemyWarcraftInfo)
  }
  private showSide(side: 'our' | 'enemy', { score, userNum, judianNum }: ClubWarcraftInfoItem) {
    this.getChildByName(`${side}ClubScore`).setString(`${Math.min(score, LIMITS.score)}/${LIMITS.score}`)
    this.getChildByName(`${side}UserNum`).setString(`人数：${Math.min(userNum, LIMITS.members)}`)
    this.getChildByName(`${side}Score`).setString(`战旗：${Math.min(judianNum, LIMITS.flags)}`)
  }

  private updateTimer() {
    const view = this.initTimeView()
    if (this.getTimerData()) view?.setHandler(() => this.updateTimer())
    else view?.dispose()
  }

  // The flag

  /** Hides the bar until the server reports how far this flag is taken. */
  private enterArea(type: number) {
    this.isNewFlag = !AREAS_WITHOUT_FLAG.includes(type)
    this.fightBar.clearData()
    if (!this.isNewFlag) this.fightBar.setVisible(false)
  }
  private updatePointValue(value: number) {
    if (this.isNewFlag) {
      this.isNewFlag = false
      this.fightBar.setDefualtValue(value)
      this.fightBar.setVisible(true)
    }
    this.fightBar.setPercent(value)
  }
}
