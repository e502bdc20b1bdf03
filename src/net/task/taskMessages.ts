import { bool, byte, int, kind, list, mapped, type WrittenOf } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { ints } from '../../data/tables/textKinds'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class TaskAcceptRequest extends message(MESSAGETYPE.TASK_ACCEPT, { taskId: int }) {}
export class TaskSubmitRequest extends message(MESSAGETYPE.TASK_SUBMIT, {
  taskId: int,
  /** 1 = finish the task at once for ingots. */
  payFlag: byte,
}) {}

const HANDED_IN = 2
export class FinishedTask extends record({
  /** Whether the task was handed in just now. */
  isSubmitted: mapped(
    byte,
    (state) => state === HANDED_IN,
    (isSubmitted: boolean) => (isSubmitted ? HANDED_IN : 1),
  ),
  unused: int,
}) {}
export class CurrentTask extends record({
  /** Whether the task was accepted just now. */
  isNewAccept: bool,
  /** Remaining count of each target. */
  progress: ints,
}) {}

/** A flag before the record says whether the task is finished. */
const taskStage = kind<FinishedTask | CurrentTask, WrittenOf<typeof FinishedTask> | WrittenOf<typeof CurrentTask>>(
  bool.least + CurrentTask.least,
  (from) => (bool.read(from) ? FinishedTask.read(from) : CurrentTask.read(from)),
  (to, stage) => {
    const isFinished = 'isSubmitted' in stage
    bool.write(to, isFinished)
    if (isFinished) FinishedTask.write(to, stage)
    else CurrentTask.write(to, stage)
  },
)

export class TaskRecord extends record({
  groupId: int,
  taskId: int,
  /** Remaining tasks of the ring, or of the day for guild tasks. */
  leftHuanNum: byte,
  stage: taskStage,
}) {}
export class TaskListAnswer extends message(MESSAGETYPE.TASK_LIST_UPDATE, { tasks: list(int, TaskRecord) }) {}
export class TaskGroupsRemoveAnswer extends message(MESSAGETYPE.TASK_GROUPS_REMOVE, {
  groups: list(int, record({ groupId: int, taskId: int })),
}) {}
