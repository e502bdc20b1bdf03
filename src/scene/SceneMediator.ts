import { app, gameData } from '../core/app'
import type { EventHandler } from '../core/EventDispatcher'
import { sayText } from '../core/say'
import { Ties } from '../core/Ties'
import { TriggerInfo } from '../data/triggers/TriggerInfo'
import type { EventId } from '../data/types/EventType'
import { MAPTYPE } from '../data/types/MapType'
import { TRIGGEREVENTTYPE } from '../data/types/TriggerEventType'
import type { NxSprite } from '../ui/display/NxSprite'
import type { SceneModule } from './SceneModule'

/** The buff of the own role while it flies. */
const FLIGHT = 85
const { guide, guideMoviceAddBuff } = TRIGGEREVENTTYPE
const flightState = (isOn: boolean) =>
  new TriggerInfo({ type: guide, eventType: guideMoviceAddBuff, params: [Number(isOn), FLIGHT] })

/** Turns requests of triggers and windows into calls, and manages the marks under selected objects. */
export class SceneMediator {
  /** By picture. Each is under the object that is selected. */
  private readonly selectMarks = new Map<string, NxSprite>()
  private readonly ties = new Ties(this)

  constructor(readonly module: SceneModule) {
    const { eventTypes, templates } = gameData
    const on = <I extends EventId>(id: I, handler: EventHandler<I>) => this.ties.listen(app.eventBus, id, handler)
    on(eventTypes.trigger_walkToNpc, ({ data: id }) => module.walkController.walkToNpc(id))
    on(eventTypes.trigger_walkToNpcNoPanel, ({ data: id }) => module.walkController.walkToNpc(id, false))
    on(eventTypes.trigger_walkToMonster, ({ data: id }) => module.walkController.walkToMonsterByTemplateID(id))
    on(eventTypes.trigger_walkToCollect, ({ data: id }) => module.walkController.walkToCollectTemplate(id))
    on(eventTypes.trigger_walkToPoint, ({ data }) => {
      const [mapId, x, y] = data
      if (data.length >= 3) module.walkController.walkTo(mapId, { x, y })
    })
    on(eventTypes.trigger_walkToPointDirect, ({ data }) => {
      const [mapId, x, y, nextTriggerId] = data
      if (data.length >= 4) module.walkController.walkToPointDirect(mapId, { x, y }, nextTriggerId)
    })
    on(eventTypes.trigger_stopWalk, () => module.walkController.stopMove())
    on(eventTypes.trigger_flyToMap, ({ data: mapId }) => module.flyShoeController.travel(mapId))
    on(eventTypes.trigger_flyToNpc, ({ data: id }) => module.flyShoeController.flyToNPC(id))
    on(eventTypes.trigger_flyToMonster, ({ data: id }) => {
      const monster = templates.monsterTemplateList.getMonster(id)
      if (monster) module.flyShoeController.flyToAFK(monster)
    })
    on(eventTypes.trigger_flyToCollect, ({ data: id }) => module.flyShoeController.flyToCollectByTemplateId(id))
    on(eventTypes.trigger_flyToPoint, ({ data }) => {
      const [mapId, x, y] = data
      if (data.length >= 3) module.flyShoeController.flyToPoint(mapId, { x, y })
    })
    on(eventTypes.trigger_rushToCollect, ({ data: trigger }) => this.rushToCollect(trigger))
    on(eventTypes.sceneInfo_afkSwitch, ({ data: isOn }) => {
      if (isOn) module.attackController.startAutoFight()
      else module.attackController.stopAutoFight()
    })
    on(eventTypes.doRideHorse, ({ data: isUp }) => module.walkController.rideHorse(isUp, false))
  }

  get sceneInfo() {
    return this.module.sceneInfo
  }

  /** Jumps over an obstacle to a collectable object behind it. */
  private rushToCollect({ params: [collectId = 0, frames, x, y] }: TriggerInfo) {
    const { walkController, jumpController, messageSender } = this.module
    const collect = gameData.templates.collectTemplateList.getCollectById(collectId)
    if (!collect || frames === undefined || x === undefined || y === undefined) return
    const land = gameData.roleOrders.bySameSide(() => {
      walkController.walkToCollectTemplate(collectId)
      app.triggerDispatcher.handler(flightState(false))
    })
    const callback = () => {
      if (jumpController.jumpToPoint(collect.pos, land, frames)) app.triggerDispatcher.handler(flightState(true))
    }
    walkController.walkTo(collect.mapId || gameData.currentMapId, { x, y }, { callback })
    if (MAPTYPE.isBornMap(gameData.currentMapId)) messageSender.sendNewMonsterDie()
  }

  /** −1 = enter the map on which the server has the own role. */
  enterGate(gateId: number) {
    const gate = gameData.templates.gateTemplateList.getGateById(gateId)
    if (!gate && gateId !== -1) return
    const minLevel = (gate && MAPTYPE.getMapTemplate(gate.targetMapId)?.minLevel) ?? 0
    const { selfPlayerInfo } = gameData
    if (selfPlayerInfo.level >= minLevel) return this.module.messageSender.requestEnterMap(gateId)
    sayText('worldmap.text1', minLevel)
    // The own role tries as soon as it steps on the gate. It must not try again in the middle, where its path ends.
    if (selfPlayerInfo.actionPath?.target === gate?.pos) selfPlayerInfo.clearActionPath()
  }

  /** Shows a mark on the ground. The caller positions it. */
  showSelectMark(frame: string) {
    const mark = this.selectMarks.get(frame) ?? this.newSelectMark(frame)
    if (!mark.getParent()) app.layerManager.floorEffectLayer.addChild(mark, 1)
    return mark
  }
  private newSelectMark(frame: string) {
    const mark = app.uiFactory.newNxSprite()
    mark.setFrame(frame)
    this.selectMarks.set(frame, mark)
    return mark
  }
  hideSelectMark(frame: string) {
    this.selectMarks.get(frame)?.removeFromParent()
  }

  teardown() {
    this.ties.cut()
    for (const mark of this.selectMarks.values()) mark.dispose()
    this.selectMarks.clear()
  }
}
