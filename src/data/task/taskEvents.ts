import type { TaskProgressInfo } from './TaskProgressInfo'

declare module '../types/EventType' {
  interface EventData {
    common_taskStateUpdate: TaskProgressInfo
    common_taskProgressUpdate: undefined
    /** The task that was handed in. */
    common_taskFinished: number
    /** The task that was accepted. */
    common_taskCanSubmit: TaskProgressInfo
    /** The task that is no longer under way. */
    common_taskListChange: number
    common_taskInfoListUpdate: undefined
    common_taskItemsNotice: readonly [kind: number, items: readonly (readonly [templateId: number, count: number])[]]
    taskClubNumUpdate: undefined

    // Popups

    /** The task. */
    common_taskRewardPanel: number
    common_hideTaskRewardPanel: undefined
    /** The kind of the tasks. */
    common_showTaskDianJinView: number
    common_flyShoesTipsPanel: undefined
  }
}
