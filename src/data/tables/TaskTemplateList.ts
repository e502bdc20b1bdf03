import { app, gameData } from '../../core/app'
import { TASKTYPE } from '../types/TaskType'
import { addToGroup } from './addToGroup'
import { KeyedTemplateList } from './KeyedTemplateList'
import { TaskTemplateInfo } from './TaskTemplateInfo'

const BATCH = 300
/** Ids in the cost table. Each row contains a career level and the last task id that belongs to it. */
const CAREER_LEVELS = [134, 135, 136]

export class TaskTemplateList extends KeyedTemplateList<typeof TaskTemplateInfo> {
  readonly tasksByAcceptNpc = new Map<number, TaskTemplateInfo[]>()
  private readonly careerTasks: TaskTemplateInfo[] = []
  private firstTaskId = -1

  constructor() {
    super(TaskTemplateInfo, ({ id }) => id)
  }

  override getBatchSize() {
    return BATCH
  }
  protected override add(task: TaskTemplateInfo) {
    super.add(task)
    if (this.firstTaskId === -1) this.firstTaskId = task.id
    if (task.type === TASKTYPE.CAREERTASK) this.careerTasks.push(task)
  }
  override complete() {
    super.complete()
    this.tasksByAcceptNpc.clear()
    for (const task of this.records.values()) addToGroup(this.tasksByAcceptNpc, task.acceptNpcId, task)
  }

  getTask(id: number) {
    return this.records.get(id)
  }
  /** Returns the first task of the file, or −1 if none is loaded yet. */
  getFirstTaskId() {
    return this.firstTaskId
  }
  /** Returns the tasks that lead to a career level. */
  getZhuanZhiTaskList(level: number) {
    const tasks = this.careerTasks.filter(({ id }) => careerLevelOf(id) === level)
    return tasks.length ? tasks : undefined
  }

  // Triggers

  handleAcceptTrigger(id: number) {
    app.triggerDispatcher.doTriggers(this.getTask(id)?.acceptTriggers ?? [])
  }
  runAcceptTriggers(id: number) {
    app.triggerDispatcher.doTriggers(this.getTask(id)?.getNotFinishTrigger() ?? [])
  }
  handleCompleteTrigger(id: number) {
    app.triggerDispatcher.doTriggers(this.getTask(id)?.completeTriggers ?? [])
  }
  handleSubmitTrigger(id: number) {
    app.triggerDispatcher.doTriggers(this.getTask(id)?.submitTriggers ?? [])
  }
}

function careerLevelOf(taskId: number) {
  const levels = CAREER_LEVELS.map((id) => gameData.templates.costTemplateList.getCostInfo(id))
  return levels.find((level) => (level?.costValues[1] ?? 0) >= taskId)?.value ?? 0
}
