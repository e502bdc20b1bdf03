import { app, gameData } from '../../core/app'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { TransferStageTabBtn } from './TransferStageTabBtn'
import type { transferStageView } from './TransferStageView.layout'

const TEXT = { x: 344, top: 155, width: 306, color: 0x411f13, size: 22 }

/** The tasks for a career level. */
export class TransferStageView extends BasePanel<typeof transferStageView> {
  private readonly tasks
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (task: TaskTemplateInfo) => new TransferStageTabBtn(this.tasks.indexOf(task) + 1, task),
    (task) => this.setData(task),
  )
  private readonly content = this.newText()
  private readonly condition = this.newText()

  constructor(level: number) {
    super('transferStageView.ExportJson')
    this.tasks = gameData.zhuanZhiInfo.getZhuanInfoList(level) ?? []
    this.list.show(this.tasks)
    const current = gameData.zhuanZhiInfo.getCurShowTaskId(level)
    const task = this.tasks.find(({ id }) => id === current)
    if (task) this.setData(task)
    const { zhuanZhiTask: own } = gameData.taskInfo
    // The role may continue to fight behind this panel.
    if (own instanceof TaskProgressInfo)
      this.listen(own, gameData.eventTypes.common_taskProgressUpdate, this.onProgress)
  }
  private newText() {
    const text = this.addChild(app.uiFactory.newRichLabel(TEXT.width, '', TEXT.color, TEXT.size))
    text.setNodeContentSize()
    return text
  }

  private onProgress() {
    if (this.list.chosen) this.setData(this.list.chosen)
  }
  private setData(task: TaskTemplateInfo) {
    const { content, condition } = this
    this.list.choose(task)
    this.getChildByName('taskTitleLabel').setString(task.title[0] ?? '')
    content.setString(task.targetContent)
    content.setPosition(TEXT.x - content.width / 2, TEXT.top - content.height)
    const count = countOf(task)
    condition.setVisible(count !== '')
    if (count) condition.setString(count)
    condition.setPosition(TEXT.x - condition.width / 2, content.y - condition.height)
  }
}

/** Returns the progress of the task's last target, like "3/20". Returns "" if there is no target. */
function countOf({ id, targets }: TaskTemplateInfo) {
  const { zhuanZhiTask: own } = gameData.taskInfo
  const needed = targets.at(-1)?.[1] ?? 0
  if (!needed) return ''
  if (!own || own.taskId < id) return `0/${needed}`
  const isOwn = own instanceof TaskProgressInfo && own.taskId === id
  const left = isOwn ? Math.max(0, own.progressList[targets.length - 1] ?? 0) : 0
  return `${needed - left}/${needed}`
}
