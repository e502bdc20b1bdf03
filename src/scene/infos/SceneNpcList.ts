import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { NpcTemplateInfo } from '../../data/tables/NpcTemplateInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneInfo } from './SceneInfo'
import { SceneNpcInfo, TaskMark } from './SceneNpcInfo'
import { SceneObjectList } from './SceneObjectList'

const SHOW = 1

/** The NPCs of the current map. */
export class SceneNpcList extends SceneObjectList<SceneNpcInfo> {
  private filled = false

  constructor(sceneInfo: SceneInfo) {
    const { eventTypes } = gameData
    super(sceneInfo, { pace: 2, added: eventTypes.sceneInfo_npcAdd, removed: eventTypes.sceneInfo_npcRemove })
    this.ties.listen(sceneInfo.mapDataManager, eventTypes.sceneInfo_mapDataReady, this.onMapDataReady)
    this.ties.listen(app.eventBus, eventTypes.common_taskFinished, this.onTaskFinished)
    this.ties.listen(app.eventBus, eventTypes.common_taskStateUpdate, this.onTaskStateUpdate)
    this.ties.listen(app.eventBus, eventTypes.npcShowHide, this.onShowHide)
    // A new level unlocks tasks, and a new day removes some.
    this.ties.listen(gameData.selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.updateAllTaskMarks)
    this.ties.listen(app.eventBus, eventTypes.common_taskInfoListUpdate, this.onTaskListUpdate)
  }

  // The list of NPCs

  private onMapDataReady({ data: gridFile }: EventOf<'sceneInfo_mapDataReady'>) {
    if (this.filled || gridFile !== gameData.currentMapDataName) return
    this.filled = true
    const { taskInfo } = gameData
    this.addNpcsOfMap((npc) => (npc.taskId ? taskInfo.hasFinished(npc.taskId) : !npc.isDefaultHide))
    this.updateAllTaskMarks()
  }
  private addNpcsOfMap(isThere: (npc: NpcTemplateInfo) => boolean) {
    const npcs = gameData.templates.npcTemplateList.getNpcsByMapId(gameData.currentMapId) ?? []
    for (const npc of npcs) if (isThere(npc)) this.addNpc(npc)
  }
  /** After a login, the tasks may arrive later than the ground. */
  private onTaskListUpdate() {
    const { taskInfo } = gameData
    const isMissing = ({ taskId, templateId }: NpcTemplateInfo) =>
      taskId > 0 && !this.getNpc(templateId) && taskInfo.hasFinished(taskId)
    if (this.filled) this.addNpcsOfMap(isMissing)
    this.updateAllTaskMarks()
  }
  /** Called when a guide step shows or hides an NPC. */
  private onShowHide({ data: [flag, id = 0] }: EventOf<'npcShowHide'>) {
    if (flag !== SHOW) {
      this.removeNpc(id)
      return
    }
    const template = this.getNpc(id) ? undefined : gameData.templates.npcTemplateList.getNpc(id)
    if (!template) return
    this.addNpc(template)
    this.updateAllTaskMarks()
  }

  getNpc(templateId: number) {
    return this.objects.get(templateId)
  }
  addNpc(template: NpcTemplateInfo) {
    this.add(new SceneNpcInfo(template, this.sceneInfo.sceneModule))
  }
  removeNpc(templateId: number) {
    this.remove(templateId)
  }
  /** Waits for the own role, which is shown first. */
  protected override pickNext() {
    return this.sceneInfo.roleList.selfRole ? super.pickNext() : -1
  }
  /** Keeps the NPCs when the own role enters the same map again. */
  override clear() {
    if (gameData.previousMapId === gameData.currentMapId) return
    this.filled = false
    this.disposeAll()
  }

  // Task marks

  private onTaskFinished({ data: taskId }: EventOf<'common_taskFinished'>) {
    if (this.filled) this.addNpcsOfMap((npc) => npc.taskId === taskId)
    this.updateAllTaskMarks()
  }
  private onTaskStateUpdate({ data: task }: EventOf<'common_taskStateUpdate'>) {
    if (task.isNewAccept) this.updateNpcTaskMark(task.template.acceptNpcId)
    if (task.isNewAccept || task.state === COMMONSTATICTYPE.taskCanSubmit) {
      this.updateNpcTaskMark(task.template.submitNpcId)
    }
  }

  /** If several tasks end at an NPC, the last one counts. */
  updateAllTaskMarks() {
    const states = new Map<number, number>()
    for (const { template, state } of gameData.taskInfo.currentTasks.values()) states.set(template.submitNpcId, state)
    for (const [id, npc] of this.objects) {
      const state = states.get(id)
      npc.setTaskMark(getTaskMark(id, state === COMMONSTATICTYPE.taskCanSubmit, state === COMMONSTATICTYPE.taskDoing))
    }
  }
  /** Finished tasks take precedence. */
  private updateNpcTaskMark(id: number) {
    const npc = this.getNpc(id)
    if (!npc) return
    const [finished, unfinished] = gameData.taskInfo.getCurrentTasksByNpc(id)
    npc.setTaskMark(getTaskMark(id, finished.length > 0, unfinished.length > 0))
  }

  // Part of the agreed interface, not called yet

  findNearestNpc(point: Readonly<Point>) {
    return this.findNearest(point, () => true)
  }
}

function getTaskMark(npcId: number, canSubmit: boolean, isDoing: boolean) {
  if (canSubmit) return TaskMark.canSubmit
  if (gameData.taskInfo.getAcceptableTasksByNpc(npcId).length) return TaskMark.canAccept
  return isDoing ? TaskMark.doing : TaskMark.none
}
