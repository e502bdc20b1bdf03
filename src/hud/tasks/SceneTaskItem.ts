import { app, gameData } from '../../core/app'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import type { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { walkToPerson } from '../../data/triggers/walkToPerson'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TASKTYPE } from '../../data/types/TaskType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import { RichLabel } from '../../ui/text/RichLabel'
import type { sceneTaskItem } from './SceneTaskItem.layout'

const { taskCanSubmit } = COMMONSTATICTYPE
const { walk, fly, ...ways } = TRIGGEREVENTTYPE
/** The trigger that flies to the same target, for each trigger that walks. */
const flights: Readonly<Record<number, number>> = {
  [ways.walkToNpc]: ways.flyToNpc,
  [ways.walkToMonster]: ways.flyToMonster,
  [ways.walkTo]: ways.flyToPoint,
  [ways.walkToCollect]: ways.flyToCollect,
}
const TARGET_Y = 19
const RIGHT_MARGIN = 12
/** Sorts behind all types with a rank of their own. */
const LAST_PLACE = 100

/** A task in the list over the map, accepted or still available. */
export class SceneTaskItem extends NxNode<typeof sceneTaskItem> {
  readonly flyBtn = this.getChildByName('flyBtn')
  private readonly frame = this.getChildByName('selectImg')
  private readonly titleLabel = this.getChildByName('titleLabel')
  private readonly targetLabel = this.addChild(new RichLabel(0, '', COLORTYPE.white, 18, false))
  /** `undefined` for a task that is not accepted yet. */
  private task: TaskProgressInfo | undefined

  constructor(readonly template: TaskTemplateInfo) {
    super('sceneTaskItem.ExportJson')
    const { x } = this.getChildByName(template.canFly ? 'textPosII' : 'textPos')
    this.flyBtn.setVisible(template.canFly !== 0)
    this.titleLabel.setPositionX(x)
    this.targetLabel.setNodeContentSize()
    this.targetLabel.setAnchorPoint(0, 0.5)
    this.targetLabel.setPosition(x, TARGET_Y)
  }

  setTask(task?: TaskProgressInfo) {
    if (task !== this.task) {
      this.unlisten(this.task)
      this.task = task
      if (task) this.listen(task, gameData.eventTypes.common_taskProgressUpdate, this.refreshView)
    }
    this.refreshView()
  }
  setSelectState(isSelected: boolean) {
    this.frame.setVisible(isSelected)
  }

  // Texts

  private refreshView() {
    const { template, task } = this
    const isDone = !!task && isAllDone(task)
    const rings = template.isHasHuan() && !TASKTYPE.isHuanPreTaskId(template.id)
    const count = rings ? ` (${template.getFinishHuanNum()}/${template.getTotalHuanNum()})` : ''
    this.titleLabel.setString(`${template.getTypeName()} ${template.title[0] ?? ''}${count}`)
    this.titleLabel.setColor(legibleColor(isDone ? COLORTYPE.green : COLORTYPE.yellow, COLORTYPE.white))
    if (task) this.say(`${template.targetContent}  ${countOf(task)}`, isDone ? COLORTYPE.green : COLORTYPE.white)
    else if (this.canClick()) this.say(template.acceptTargetContent, COLORTYPE.white)
    else this.say(`${template.minLevel}级可接取`, COLORTYPE.red)
    const room = this.width - this.titleLabel.x - RIGHT_MARGIN
    for (const label of [this.titleLabel, this.targetLabel]) label.setScale(Math.min(1, room / (label.width || 1)))
  }
  private say(text: string, color: number) {
    this.targetLabel.setTextColor(legibleColor(color, COLORTYPE.white))
    this.targetLabel.setString(text || ' ')
  }

  // Taps

  canClick() {
    return !!this.task || gameData.selfPlayerInfo.level >= this.template.minLevel
  }
  /** Starts the next step of the task. */
  doClick() {
    app.triggerDispatcher.doTriggers(this.nextTriggers)
  }
  /** Flies to the target instead of walking. Other steps are run unchanged. */
  fly() {
    const [next] = this.nextTriggers
    const eventType = next?.type === walk && flights[next.eventType]
    app.triggerDispatcher.handler(eventType ? new TriggerInfo({ ...next, type: fly, eventType }) : next)
  }
  private get nextTriggers(): readonly TriggerInfo[] {
    const { task, template } = this
    if (task) return task.nextTriggers
    return this.canClick() ? [walkToPerson(template.acceptNpcId)] : []
  }

  // Order

  private get stateRank() {
    if (this.template.type === TASKTYPE.MAINTASK) return 0
    if (!this.task) return 2
    return this.task.state === taskCanSubmit ? 1 : 3
  }
  private get typeRank() {
    const place = TASKTYPE.taskSortTypeList.indexOf(this.template.type)
    return place < 0 ? LAST_PLACE : place
  }
  /** Sorts the story first, then finished tasks, available tasks and those under way. */
  static compare = (a: SceneTaskItem, b: SceneTaskItem) =>
    a.stateRank - b.stateRank || a.typeRank - b.typeRank || a.template.id - b.template.id
}

const isAllDone = ({ template, progressList }: TaskProgressInfo) =>
  !template.targets.length || (progressList.length > 0 && progressList.every((left) => left <= 0))

/** Returns the progress of the last target, or "" if numbers would say nothing. */
function countOf({ template, progressList }: TaskProgressInfo) {
  const [, needed = 0] = template.targets.at(-1) ?? []
  if (!needed || TASKTYPE.OTHER_CONDITIONS.includes(template.condition)) return ''
  const left = progressList[template.targets.length - 1] ?? needed
  return `${Math.min(needed, Math.max(0, needed - left))}/${needed}`
}
