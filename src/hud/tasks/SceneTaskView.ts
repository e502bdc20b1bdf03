import { app, gameData } from '../../core/app'
import type { FrameCallback } from '../../core/FrameTicker'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import type { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TASKTYPE } from '../../data/types/TaskType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { NxListView } from '../../ui/scroll/NxListView'
import type { ScenePanelController } from '../ScenePanelController'
import { SceneTaskItem } from './SceneTaskItem'

const WIDTH = 257
const ROW_HEIGHT = 64
/** Height of three rows and a bit of the next one. */
const MAX_HEIGHT = 200

/** The accepted and available tasks. A tap continues the task. */
export class SceneTaskView extends NxNode {
  private readonly list = this.addChild(new NxListView<SceneTaskItem>())
  private current: SceneTaskItem | undefined
  private framesToSort = 0

  constructor({ sceneInfo }: ScenePanelController) {
    super()
    const { eventTypes, taskInfo, selfPlayerInfo } = gameData
    this.initView()
    this.listen(app.eventBus, eventTypes.common_taskInfoListUpdate, this.initView)
    this.listen(app.eventBus, eventTypes.common_taskCanSubmit, this.onAccepted)
    this.listen(app.eventBus, eventTypes.common_taskFinished, this.initView)
    this.listen(taskInfo, eventTypes.common_taskListChange, this.initView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.initView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubUpdate, this.initView)
    this.listen(sceneInfo.roleList, eventTypes.sceneInfo_roleListAdd, this.initView)
    this.listen(app.eventBus, eventTypes.guide_taskViewSwitch, this.guideClickHandler)
    this.listen(app.eventBus, eventTypes.guide_taskFlyShoeClick, this.shoeClick)
    this.listen(app.eventBus, eventTypes.common_resetGame, this.clearItems)
  }

  // Content

  /** Keeps the rows of tasks that still exist, and sorts them a little later. */
  private initView() {
    const { taskInfo, guideDelayInfo } = gameData
    const wanted = new Set<SceneTaskItem>()
    for (const task of taskInfo.currentTasks.values()) if (task.state) wanted.add(this.getItem(task.template, task))
    for (const task of taskInfo.getAcceptableTasks()) if (!isTakenElsewhere(task)) wanted.add(this.getItem(task))
    if (this.current && !wanted.has(this.current)) this.setCurItem(undefined)
    for (const [i, item] of [...this.items.entries()].reverse()) if (!wanted.has(item)) this.list.removeItem(i)
    this.fit()
    this.framesToSort = app.ticker.frames10
    this.everyFrame(this.sortTick)
    guideDelayInfo.handlerPanelGuide(PANELTABTYPE.taskPanel)
  }
  /**
   * The player's last task may have led to one of another group, for example from the start of a ring to its rounds.
   */
  private onAccepted({ data: { template } }: EventOf<'common_taskCanSubmit'>) {
    const { templates, lastTaskClickGroupId } = gameData
    const groups = template.preTaskIds.map((id) => templates.taskTemplateList.getTask(id)?.groupId)
    if (groups.includes(lastTaskClickGroupId)) gameData.lastTaskClickGroupId = template.groupId
    this.initView()
  }
  private getItem(template: TaskTemplateInfo, task?: TaskProgressInfo) {
    const item = this.items.find((item) => item.template === template) ?? this.newItem(template)
    item.setTask(task)
    return item
  }
  private newItem(template: TaskTemplateInfo) {
    const item = new SceneTaskItem(template)
    onPress(item, () => this.itemClickHandler(item), inList)
    onPress(item.flyBtn, () => this.flyBtnClickHandler(item))
    this.list.pushItem(item)
    return item
  }
  private clearItems() {
    this.setCurItem(undefined)
    this.list.removeAllItems()
    this.fit()
  }
  private get items() {
    return this.list.getItems()
  }
  /** The list is only as high as its rows, so that the map beside them can be tapped. */
  private fit() {
    const height = Math.min(MAX_HEIGHT, this.items.length * ROW_HEIGHT)
    this.list.setViewSize({ width: WIDTH, height })
    this.list.setPositionY(-height)
  }

  private readonly sortTick: FrameCallback = (_seconds, frames) => {
    this.framesToSort -= frames
    if (this.framesToSort > 0) return
    app.ticker.removeFrameCallback(this.sortTick, this)
    this.items.sort(SceneTaskItem.compare)
    this.list.updateLayout()
    this.initSelect()
  }

  // Selection

  /** Selects the task that the player continued last, or its successor, and scrolls to it. */
  private initSelect() {
    const { items } = this
    const item = items.find(({ template }) => template.groupId === gameData.lastTaskClickGroupId) ?? items[0]
    this.setCurItem(item)
    if (item) this.list.jumpToItem(item)
  }
  private setCurItem(item: SceneTaskItem | undefined) {
    if (item === this.current) return
    this.current?.setSelectState(false)
    this.current = item
    item?.setSelectState(true)
  }
  private chooseSelectHandler(item: SceneTaskItem) {
    if (gameData.selfPlayerInfo.escorting) return
    this.setCurItem(item)
    gameData.lastTaskClickGroupId = item.template.groupId
  }

  // Taps

  private itemClickHandler(item: SceneTaskItem) {
    if (gameData.selfPlayerInfo.escorting) return
    if (!item.canClick()) say('等级不足，挂机和支线任务都能升级')
    this.chooseSelectHandler(item)
    item.doClick()
  }
  private flyBtnClickHandler(item: SceneTaskItem) {
    if (!gameData.bagInfo.checkCanUserFlyShose())
      return app.eventBus.announce(gameData.eventTypes.common_flyShoesTipsPanel)
    this.chooseSelectHandler(item)
    item.fly()
  }

  /** Taps for a guide. Without data, the story continues. */
  private guideClickHandler({ data }: EventOf<'guide_taskViewSwitch'>) {
    const [type = TASKTYPE.MAINTASK, id] = data ?? []
    const matches = (item: SceneTaskItem) => {
      if (type === TASKTYPE.AUTOCLICKTYPE) return item.canClick()
      if (item.template.type !== type) return false
      return type === TASKTYPE.MAINTASK || (item.template.id === id && item.canClick())
    }
    gameData.roleOrders.byItself(() => this.items.find(matches)?.doClick())
  }
  private shoeClick({ data: [taskId] }: EventOf<'guide_taskFlyShoeClick'>) {
    const item = this.items.find(({ template }) => template.id === taskId)
    if (item) this.flyBtnClickHandler(item)
  }
}

/** Escorts are accepted in their own panel, and rings of tasks from the character who gives them. */
const isTakenElsewhere = ({ type, id }: TaskTemplateInfo) =>
  type === TASKTYPE.HUSONGTASK || TASKTYPE.isHuanPreTaskId(id)
