import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { COLORTYPE } from '../../../data/types/ColorType'
import { UNLISTED } from '../../../data/war/WarSportsInfo'
import { PAID_FIGHTS } from '../../../data/war/warRules'
import { SportsMatch } from '../../../net/war/warMessages'
import { onPress } from '../../../ui/display/onPress'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { ScenePanelController } from '../../ScenePanelController'
import { SideTab } from '../../SideTab'
import { BaseWarFollowPanel } from '../BaseWarFollowPanel'
import type { warSportsFollowPanel } from './WarSportsFollowPanel.layout'

const tabs = [
  { layer: 'layer1', button: 'checkBtn1', caption: '连斩榜', first: '连斩', third: '夺分' },
  { layer: 'layer2', button: 'checkBtn2', caption: '积分榜', first: '排名', third: '积分' },
] as const
const killRows = [1, 2, 3] as const
const scoreRows = [1, 2, 3, 4] as const
const MATCH_DEPTH = 11
/** Points from the upper edge to the middle of the sign. */
const MATCH_Y = 318

/** The waiting area of the sports battle: whom to challenge, and who leads. */
export class WarSportsFollowPanel extends BaseWarFollowPanel<typeof warSportsFollowPanel> {
  private readonly tabButtons = tabs.map(({ button, caption }) => {
    const tab = this.getChildByName(button).addChild(new SideTab())
    tab.setCaption(caption)
    return tab
  })
  private readonly matching = this.getChildByName('layer3')

  constructor(controller: ScenePanelController) {
    super(controller, 'warSportsFollowPanel.ExportJson')
  }
  protected override getWarInfo() {
    return gameData.warInfo.warSportsInfo
  }
  protected override getCountDownData() {
    return 0
  }
  protected override getTimerData() {
    return undefined
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('wulin03')
  }

  override prepare() {
    super.prepare()
    const { warSportsKillFollowInfo, warSportsScoreFollowInfo } = gameData.eventTypes
    // It stays when the panel slides away, because it contains the button that cancels the search.
    this.keep(app.layerManager.hudLayer.addChild(this.matching, MATCH_DEPTH))
    this.matching.setPosition(gameData.screenWidth / 2, gameData.screenHeight - MATCH_Y)
    onPress(this.getChildByName('enterBtn'), () => this.match(SportsMatch.start))
    onPress(this.getChildByName('enterBtn_Copy0'), () => this.match(SportsMatch.cancel))
    for (const [i, tab] of this.tabButtons.entries()) onPress(tab, () => this.setLayerInfo(i))
    for (const row of killRows) onPress(this.getChildByName(`clickBtn${row}`), () => this.challenge(row - 1))
    this.listen(this.getWarInfo(), warSportsKillFollowInfo, this.setSkillPanelInfo)
    this.listen(this.getWarInfo(), warSportsScoreFollowInfo, this.setScorePanelInfo)
    this.setLayerInfo(0)
    this.setSkillPanelInfo()
    this.setScorePanelInfo()
    app.warMessageSender.sendWarSportsFollowPanelInfo()
  }

  private setLayerInfo(shown: number) {
    for (const [i, { layer, first, third }] of tabs.entries()) {
      const isShown = i === shown
      this.getChildByName(layer).setVisible(isShown)
      this.tabButtons[i]?.setSelectState(isShown)
      if (!isShown) continue
      this.getChildByName('titleInfoLabel1').setString(first)
      this.getChildByName('titleInfoLabel3').setString(third)
    }
  }

  // The longest winning streaks

  private setSkillPanelInfo() {
    const { killItemList, hasUserdNum } = this.getWarInfo()
    const left = Math.max(0, PAID_FIGHTS - hasUserdNum)
    this.getChildByName('numLabel').setString(left)
    this.getChildByName('numLabel').setColor(left ? COLORTYPE.white : legibleColor(COLORTYPE.red, COLORTYPE.white))
    for (const row of killRows) {
      const fighter = killItemList[row - 1]
      this.getChildByName(`killNumLabel${row}`).setString(fighter?.killStreak ?? '')
      this.getChildByName(`playerName${row}`).setString(fighter?.name ?? '')
      this.getChildByName(`scoreLabel${row}`).setString(fighter?.score ?? '')
      this.getChildByName(`scoreIcon${row}`).setVisible(!!fighter)
      this.getChildByName(`clickBtn${row}`).setVisible(!!fighter)
    }
  }
  private match(type: number) {
    app.warMessageSender.sendWarSportsFightMatch(type)
    this.matching.setVisible(type === SportsMatch.start)
  }
  private challenge(place: number) {
    const roleId = this.getWarInfo().killItemList[place]?.roleId
    if (!roleId) return
    if (roleId === gameData.selfPlayerInfo.roleId) say('不能挑战自己！')
    else app.warMessageSender.sendWarSportsChanllegePlayer(roleId)
  }

  // The highest scores

  private setScorePanelInfo() {
    const { scoreItemList, selfRankFollow, selfScoreFollow } = this.getWarInfo()
    for (const row of scoreRows) {
      const fighter = scoreItemList[row - 1]
      this.getChildByName(`layer2_rankLabel${row}`).setString(fighter?.rank ?? '')
      this.getChildByName(`layer2_playerName${row}`).setString(fighter?.name ?? '')
      this.getChildByName(`layer2_scoreLabel${row}`).setString(fighter?.score ?? '')
    }
    this.getChildByName('selfRankLabel').setString(selfRankFollow === UNLISTED ? '4+' : selfRankFollow)
    this.getChildByName('selfScoreLabel').setString(gameData.selfPlayerInfo.roleName)
    this.getChildByName('selfNameLabel').setString(selfScoreFollow)
  }
}
