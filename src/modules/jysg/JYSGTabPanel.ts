import { app, gameData } from '../../core/app'
import { ACHIEVEMENTSTATE, type AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { JYSGItemView } from './JYSGItemView'
import type { JYSGModule } from './JYSGModule'
import type { jysgPanel } from './JYSGTabPanel.layout'
import { progressText } from './progressText'
import { showClaim } from './showClaim'

const ROW = { width: 732, height: 138 }
const TEXT_WIDTH = 420

interface Stage {
  skillId: number
  /** What the skill does, and by how much. */
  effect: string
  share: string
  /** What the tasks are paid in. */
  moneyIcon: string
  ItemView: new (task: AchieveTemplateInfo, moneyIcon: string, module: JYSGModule) => JYSGItemView
}

/** A stage of the quest: its tasks, and the skill to which they lead. */
export abstract class JYSGTabPanel extends NxBaseTabPanel<JYSGModule, typeof jysgPanel> {
  private tasks: readonly AchieveTemplateInfo[] = []
  private readonly list = this.getChildByName('itemContainer__1').setCallbacks(this.newRow, (index) => index, this)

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
    this.listen(gameData.jysgInfo, gameData.eventTypes.updateJYSGInfo, this.updateInfo)
    app.selfDataMessageSender.sendJysgInfo()
  }
  private newText(place: 'effectPos' | 'progressPos') {
    return this.getChildByName(place).addChild(app.uiFactory.newRichLabel(TEXT_WIDTH, '', COLORTYPE.darkBrown))
  }

  /** The skill's own, then those of the tasks. */
  private get entries() {
    return gameData.jysgInfo.getStageByTab(this.tabId)?.getList() ?? []
  }

  /** What can be claimed comes first, and what was claimed last. */
  private updateInfo() {
    const [skill, ...tasks] = this.entries
    this.tasks = tasks.toSorted((a, b) => b.flag - a.flag)
    this.list.clearItems()
    this.list.setFormat(1, tasks.length, ROW, 0, 0, true)
    const [button, mark] = [this.getChildByName('doIt_0'), this.getChildByName('skillFlag')]
    showClaim(skill?.flag ?? ACHIEVEMENTSTATE.open, button, mark, 'flagNew/ui_isDone.png')
    const claimed = tasks.filter(({ flag }) => flag === ACHIEVEMENTSTATE.claimed).length
    this.progress.setString(`领取所有奖励${progressText(claimed, tasks.length)}可获得技能`)
  }
  private newRow(index: number) {
    const { ItemView, moneyIcon } = this.stage
    const task = this.tasks[index]
    return task && new ItemView(task, moneyIcon, this.module)
  }

  private claimSkill() {
    const [skill] = this.entries
    if (skill) app.selfDataMessageSender.sendChengJiuReward(skill.id)
  }
}
