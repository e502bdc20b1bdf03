import { app, gameData } from '../../core/app'
import { TASKTYPE } from '../../data/types/TaskType'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { type Award, existingAwards, newAwardCell } from './newAwardCell'
import type { taskAwardPanel } from './TaskAwardPanel.layout'

const ESCORT = 1
const texts: Record<number, string> = {
  [TASKTYPE.DAILYTASK]: '你已经完成今日全部日常任务',
  [TASKTYPE.CLUBTASK]: '你已经完成今日全部帮派任务',
  [TASKTYPE.XUANSHANGTASK]: '你已经完成今日全部悬赏任务',
}
const STEP = 100
/** y of the awards if there is no text above them. */
const MIDDLE = 202

/** The awards of the last task of the day, or of an escort. */
export class TaskAwardPanel extends BasePanel<typeof taskAwardPanel> {
  constructor(
    /** `ESCORT`, or the type of the tasks. */
    type: number,
    awards: readonly Award[],
    /** Remaining escorts of today. */
    escortsLeft = 0,
  ) {
    super('taskAwardPanel.ExportJson')
    const text = texts[type] ?? ''
    this.getChildByName('textLabel').setString(text)
    if (!text) this.getChildByName('awards').setPositionY(MIDDLE)
    existingAwards(awards).forEach((award, i, { length }) => {
      const cell = this.getChildByName('awards').addChild(newAwardCell(award, { iconX: 0, iconY: 0 }))
      cell.setPosition((i - (length - 1) / 2) * STEP, 0)
    })
    const hasNextEscort = type === ESCORT && escortsLeft > 0
    this.getChildByName('againBtn').setVisible(hasNextEscort)
    if (hasNextEscort) this.getChildByName('okBtn').setPositionX(371)
    onPress(this.getChildByName('okBtn'), () => this.dispose())
    onPress(this.getChildByName('againBtn'), () => {
      const { eventTypes, templates } = gameData
      app.eventBus.announce(eventTypes.trigger_walkToNpc, templates.npcTemplateList.ESCORT_NPC_ID)
      this.dispose()
    })
  }
}
