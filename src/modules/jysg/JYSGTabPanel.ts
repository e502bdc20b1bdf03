import { app, gameData } from '../../core/app'
import { AchievementState, type AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { JYSGItemView } from './JYSGItemView'
import type { JYSGModule } from './JYSGModule'
import type { jysgPanel } from './JYSGTabPanel.layout'
import { progressText } from './progressText'
import { showClaim } from './showClaim'

const TEXT_WIDTH = 420

interface Stage {
  skillId: number
  /** The effect of the skill and its size. */
  effect: string
  share: string
  /** The icon of the tasks' rewards. */
  moneyIcon: string
  ItemView: new (task: AchieveTemplateInfo, moneyIcon: string, module: JYSGModule) => JYSGItemView
}

/** A stage of the quest: its tasks, and the skill as the final reward. */
export abstract class JYSGTabPanel extends NxBaseTabPanel<JYSGModule, typeof jysgPanel> {
  private readonly tasks = new RowList(
    this.getChildByName('itemContainer__1'),
    (task: AchieveTemplateInfo) => new this.stage.ItemView(task, this.stage.moneyIcon, this.module),
  )

  private readonly progress = this.newText('progressPos')

  constructor(
    place: TabPlace<JYSGModule>,
    private readonly stage: Stage,
  ) {
    super(place, 'jysgPanel.ExportJson')
    const { effect, share, skillId } = stage
    const skill = gameData.templates.skillTemplateList.getSkill(skillId)
    this.getChildByName('skillImg').loadOutPic(`jysg/${skillId}.png`)
    this.getChildByName('skillTexts').setVisible(skill !== undefined)
    this.getChildByName('skillName').setString(`${skill?.name} ：`)
    this.newText('effectPos').setString(`${effect}[${COLORTYPE.greenStr}]${share}[-]`)
    onPress(this.getChildByName('doIt_0'), () => this.claimSkill())
    this.updateInfo()
    this.listen(gameData.jysgInfo, gameData.eventTypes.updateJYSGInfo, () => this.updateInfo())
    // Some tasks depend on attributes, which often change during auto-fight.
    const { playerInfo_fightValueUpdate } = gameData.eventTypes
    this.listen(gameData.selfPlayerInfo, playerInfo_fightValueUpdate, () => this.updateInfo({ fromStart: false }))
    app.selfDataMessageSender.sendJysgInfo()
  }
  private newText(place: 'effectPos' | 'progressPos') {
    return this.getChildByName(place).addChild(app.uiFactory.newRichLabel(TEXT_WIDTH, '', COLORTYPE.darkBrown))
  }

  /** The skill's entry, followed by those of the tasks. */
  private get entries() {
    return gameData.jysgInfo.getStageByTab(this.tabId)?.getList() ?? []
  }

  /** Lists claimable rewards first and claimed ones last. */
  private updateInfo({ fromStart = true } = {}) {
    const [skill, ...tasks] = this.entries
    const sorted = tasks.toSorted((a, b) => b.flag - a.flag)
    this.tasks.show(sorted, fromStart)
    const button = this.getChildByName('doIt_0')
    const mark = this.getChildByName('skillFlag')
    showClaim(skill?.flag ?? AchievementState.open, button, mark, 'flagNew/ui_isDone.png')
    const claimed = tasks.filter(({ flag }) => flag === AchievementState.claimed).length
    this.progress.setString(`领取所有奖励${progressText(claimed, tasks.length)}可获得技能`)
  }

  private claimSkill() {
    const [skill] = this.entries
    if (skill) app.selfDataMessageSender.sendChengJiuReward(skill.id)
  }
}
