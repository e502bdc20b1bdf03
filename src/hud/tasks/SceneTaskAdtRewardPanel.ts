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
    const task = taskTemplateList.getTask(taskId)
    const { CLUBTASK, DAILYTASK, CLUBTASK_REWARDID, DAILYTASK_REWARDID } = TASKTYPE
    this.getChildByName('despLabel').setString(
      task?.type === CLUBTASK ? '完成十环帮派建设获得额外奖励！' : `已完成今日所有${task?.title[0]}任务！`,
    )
    const [award] = dropBagTemplateList.getLst(task?.type === DAILYTASK ? DAILYTASK_REWARDID : CLUBTASK_REWARDID) ?? []
    if (award) this.getChildByName('awardPos').addChild(newAwardCell(award, { iconX: 0, iconY: 0 }))
    this.newSeenCounter((left) => left || this.dispose()).start(CLOSE_AFTER)
  }

  override onMaskTouched() {
    this.dispose()
  }
}
