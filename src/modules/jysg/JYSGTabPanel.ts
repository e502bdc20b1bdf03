import { app, gameData } from '../../core/app'
import { ACHIEVEMENTSTATE, type AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { JYSGModule } from './JYSGModule'
import type { jysgPanel } from './JYSGTabPanel.layout'
import { progressText } from './progressText'
import { showClaim } from './showClaim'
import { stages } from './stages'

const ROW = { width: 732, height: 138 }
const TEXT_WIDTH = 420

/** A stage of the quest: its tasks, and the skill to which they lead. */
export class JYSGTabPanel extends NxBaseTabPanel<JYSGModule, typeof jysgPanel> {
  private readonly stage = stages[this.tabId]
  private readonly skill = gameData.templates.skillTemplateList.getSkill(this.stage?.skillId ?? 0)
  private tasks: readonly AchieveTemplateInfo[] = []
  private readonly list = this.getChildByName('itemContainer__1').setCallbacks(this.newRow, (index) => index, this)
  private readonly progress = this.getChildByName('progressPos').addChild(this.newText())

  constructor(place: TabPlace<JYSGModule>) {
    super(place, 'jysgPanel.ExportJson')
    this.getChildByName('skillImg').loadOutPic(`jysg/${this.stage?.skillId}.png`)
    if (this.skill) {
      this.getChildByName('skillName').setString(`${this.skill.name} ：`)
      const effect = this.getChildByName('effectPos').addChild(this.newText())
      effect.setString(`${this.stage?.effect}[${COLORTYPE.greenStr}]${this.stage?.share}[-]`)
    }
    onPress(this.getChildByName('doIt_0'), () => {
      if (this.skillEntry) app.selfDataMessageSender.sendChengJiuReward(this.skillEntry.id)
    })
    this.updateInfo()
    this.listen(gameData.jysgInfo, gameData.eventTypes.updateJYSGInfo, this.updateInfo)
    app.selfDataMessageSender.sendJysgInfo()
  }
  private newText() {
    return app.uiFactory.newRichLabel(TEXT_WIDTH, '', COLORTYPE.darkBrown)
  }

  /** The skill's own entry, before those of its tasks. */
  private get entries() {
    return gameData.jysgInfo.getStageByTab(this.tabId)?.getList() ?? []
  }
  private get skillEntry() {
    return this.entries[0]
  }

  /** What can be claimed comes first, and what was claimed last. */
  private updateInfo() {
    this.tasks = this.entries.slice(1).toSorted((a, b) => b.flag - a.flag)
    this.list.clearItems()
    this.list.setFormat(1, this.tasks.length, ROW, 0, 0, true)
    const [button, mark] = [this.getChildByName('doIt_0'), this.getChildByName('skillFlag')]
    showClaim(this.skillEntry?.flag ?? ACHIEVEMENTSTATE.open, button, mark, 'flagNew/ui_isDone.png')
    if (!this.skill) return
    const claimed = this.tasks.filter(({ flag }) => flag === ACHIEVEMENTSTATE.claimed).length
    this.progress.setString(`领取所有奖励${progressText(claimed, this.tasks.length)}可获得技能`)
  }
  private newRow(index: number) {
    const task = this.tasks[index]
    return task && this.stage && new this.stage.ItemView(task, this.stage.moneyIcon, this.module)
  }
}
