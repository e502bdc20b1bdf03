import type { TaskProgressInfo } from './TaskProgressInfo'

declare module '../types/EventType' {
  interface EventData {
    common_taskStateUpdate: TaskProgressInfo
    common_taskProgressUpdate: undefined
    /** Id of the task that was handed in. */
    common_taskFinished: number
    /** The task that was accepted. */
    common_taskCanSubmit: TaskProgressInfo
    /** Id of the task that was removed from the current ones. */
    common_taskListChange: number
    common_taskInfoListUpdate: undefined
    common_taskItemsNotice: readonly [kind: number, items: readonly (readonly [templateId: number, count: number])[]]
    taskClubNumUpdate: undefined

    // Popups

    /** Id of the task. */
    common_taskRewardPanel: number
    common_hideTaskRewardPanel: undefined
    /** Type of the tasks. */
    common_showTaskDianJinView: number
    common_flyShoesTipsPanel: undefined
  }
}
