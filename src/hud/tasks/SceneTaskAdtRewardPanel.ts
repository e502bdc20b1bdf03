import { gameData } from '../../core/app'
import { TASKTYPE } from '../../data/types/TaskType'
import { newAwardCell } from '../../ui/dialogs/newAwardCell'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { sceneTaskAdtRewardPanel } from './SceneTaskAdtRewardPanel.layout'

/** Seconds until the panel closes by itself. */
const CLOSE_AFTER = 3

/** The extra reward for the last task of a ring. Closes by itself. */
export class SceneTaskAdtRewardPanel extends BasePanel<typeof sceneTaskAdtRewardPanel> {
  constructor(taskId: number) {
    super('sceneTaskAdtRewardPanel.ExportJson')
    const { taskTemplateList, dropBagTemplateList } = gameData.templates
    const isDaily = taskTemplateList.getTask(taskId)?.type === TASKTYPE.DAILYTASK
    this.getChildByName('despLabel').setString(
      isDaily ? '已完成今日所有江湖轶事任务！' : '完成十环帮派建设获得额外奖励！',
    )
    const [award] = dropBagTemplateList.getLst(isDaily ? TASKTYPE.DAILYTASK_REWARDID : TASKTYPE.CLUBTASK_REWARDID) ?? []
    if (award) this.getChildByName('awardPos').addChild(newAwardCell(award, { iconX: 0, iconY: 0 }))
    this.newSeenCounter((left) => left || this.dispose()).start(CLOSE_AFTER)
  }

  override onMaskTouched() {
    this.dispose()
  }
}
