import { app, gameData } from '../../core/app'
import { reportOnce } from '../../core/log'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { TaskItemInfo } from '../../data/task/TaskItemInfo'
import { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { TASKTYPE } from '../../data/types/TaskType'
import {
  type CurrentTask,
  FinishedTask,
  TaskAcceptRequest,
  TaskGroupsRemoveAnswer,
  TaskListAnswer,
  type TaskRecord,
  TaskSubmitRequest,
} from './taskMessages'

export const taskRequests = {
  sendAcceptTask(taskId: number) {
    app.messageManager.request(TaskAcceptRequest, { taskId })
  },
  /** `payFlag` 1 finishes the task at once for ingots. */
  sendSubmitTask(taskId: number, payFlag = 0) {
    app.messageManager.request(TaskSubmitRequest, { taskId, payFlag })
  },
}

export function handleTaskAnswers() {
  const { messageManager } = app
  let removedGroups = new Set<number>()
  messageManager.handle(TaskListAnswer, ({ tasks }) => {
    // Treat replacements of removed groups like a first list, so that they do not lead idle players away at midnight.
    if (tasks.some(({ groupId }) => removedGroups.has(groupId))) app.selfDataMessageSender.isFirstTaskList = true
    removedGroups = new Set()
    updateTasks(tasks)
  })
  messageManager.handle(TaskGroupsRemoveAnswer, ({ groups }) => {
    removedGroups = new Set(groups.map(({ groupId }) => groupId))
    for (const groupId of removedGroups) gameData.taskInfo.removeTasksByGroup(groupId)
    app.eventBus.announce(gameData.eventTypes.common_taskInfoListUpdate)
  })
}

/** The first list after a login or of a new day only describes the current state. */
function updateTasks(tasks: readonly TaskRecord[]) {
  const { isFirstTaskList } = app.selfDataMessageSender
  for (const task of tasks) {
    const template = gameData.templates.taskTemplateList.getTask(task.taskId)
    if (template) updateTask(template, task)
    else reportOnce('Task without a record', task.taskId)
  }
  if (!isFirstTaskList) return
  app.taskAutoTester.startAutoCheck()
  app.eventBus.announce(gameData.eventTypes.common_taskInfoListUpdate)
  app.selfDataMessageSender.isFirstTaskList = false
}

function updateTask(template: TaskTemplateInfo, { taskId, leftHuanNum, stage }: TaskRecord) {
  const isNew = !(stage instanceof FinishedTask) && !gameData.taskInfo.getTask(taskId)
  TASKTYPE.setLeftHuanNum(taskId, leftHuanNum)
  if (stage instanceof FinishedTask) finishTask(template, stage)
  else continueTask(template, stage)
  const isInitialList = app.selfDataMessageSender.isFirstTaskList && taskId !== TASKTYPE.firstTaskId
  const isSubmitted = stage instanceof FinishedTask && stage.isSubmitted
  app.taskAutoTester.handleTaskTrigger(taskId, { isNew, isSubmitted, isInitialList })
  app.taskAutoTester.autoSubmitTask(taskId)
}

function finishTask(template: TaskTemplateInfo, { isSubmitted }: FinishedTask) {
  gameData.taskInfo.removeTasksByGroup(template.groupId)
  gameData.taskInfo.addTask(new TaskItemInfo(template))
  if (!isSubmitted) return
  app.eventBus.announce(gameData.eventTypes.common_taskFinished, template.id)
  app.taskAutoTester.startAutoCheck()
}

function continueTask(template: TaskTemplateInfo, { isNewAccept, progress }: CurrentTask) {
  const task = gameData.taskInfo.getTask(template.id) ?? beginTask(template)
  task.isNewAccept = isNewAccept
  if (template.condition !== TASKTYPE.CLIENT_CHECK) {
    const silent = app.selfDataMessageSender.isFirstTaskList
    task.updateProgress(progress, { silent })
    task.updateState({ silent })
  }
  if (isNewAccept) app.eventBus.announce(gameData.eventTypes.common_taskCanSubmit, task)
}
function beginTask(template: TaskTemplateInfo) {
  const task = new TaskProgressInfo(template)
  gameData.taskInfo.removeTasksByGroup(template.groupId)
  gameData.taskInfo.addCurrentTask(task)
  return task
}
