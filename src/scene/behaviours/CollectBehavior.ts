import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { platform } from '../../platform/Platform'
import { CollectBar } from '../../ui/bars/CollectBar'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Frames until it continues with the next object. */
const REST = 60

/** Lets the own role gather an object, while a bar fills. */
export class CollectBehavior {
  private readonly ties = new Ties(this)
  /** `undefined` while nothing is gathered. */
  private collect: SceneCollectInfo | undefined
  private bar: CollectBar | undefined
  private startTime = 0
  private frames = 0
  /** Frames since the object was done. `undefined` before that. */
  private rest: number | undefined

  constructor(private readonly selfRole: SelfSceneRoleInfo) {}

  private get module() {
    return this.selfRole.sceneModule
  }

  /** Starts gathering an object; −1 = stop. Call this whenever the role's `collectId` changes. */
  init(collectId: number) {
    if (collectId === -1) return this.stop()
    const collect = this.module.sceneInfo.collectList.getCollectById(collectId)
    const isOfOwnCamp = !!collect?.warState && collect.warState === this.selfRole.warState
    if (collect?.template && !isOfOwnCamp) this.start(collect)
  }
  private start(collect: SceneCollectInfo) {
    const { selfRole, module } = this
    const { collectTime = 0, barText = '' } = collect.template ?? {}
    const { gatheringNeed } = selfRole
    gatheringNeed.update(collect.templateId)
    if (gatheringNeed.isMet(collect.templateId)) return selfRole.stopCollecting()
    this.collect = collect
    this.startTime = platform.clock.elapsed()
    this.frames = 0
    this.rest = undefined
    this.hideBar()
    if (collectTime > 0) {
      this.bar = new CollectBar(barText)
      app.layerManager.hudLayer.addChild(this.bar)
    }
    module.messageSender.sendCollect(collect.getObjId(), collect.templateId)
    selfRole.actionState.isCollecting = true
    selfRole.faceTo(collect.scenePos)
    app.soundManager.playSound(SOUNDTYPE.COLLECT_LOOP, { loop: true, stopOthers: true })
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    const { collect } = this
    this.frames += frames
    if (this.rest !== undefined) this.rest += frames
    if (this.frames < app.ticker.frames3 || !collect?.template) return
    this.frames = 0
    // On a slow connection, the role gathers the next object before it knows that the last one was enough.
    if (this.selfRole.gatheringNeed.isMet(collect.templateId)) return this.selfRole.stopCollecting()
    const { collectTime, autoContinue } = collect.template
    const elapsed = platform.clock.elapsed() - this.startTime
    if (elapsed < collectTime) {
      this.bar?.setPercent((elapsed / collectTime) * 100)
      return
    }
    this.complete(collect)
    if (autoContinue) this.gatherNext(collect)
    else this.selfRole.stopCollecting()
  }
  /** Does nothing if another player was faster. */
  private complete(collect: SceneCollectInfo) {
    const { sceneInfo, messageSender } = this.module
    if (sceneInfo.collectList.getCollectById(collect.getObjId()) !== collect) return
    messageSender.sendCollectComplete()
    collect.setCollected(1)
  }
  /** Continues with the next object of the same kind after a moment. */
  private gatherNext(collect: SceneCollectInfo) {
    this.hideBar()
    this.rest ??= 0
    if (this.rest < REST) return
    this.rest = undefined
    gameData.roleOrders.byItself(() => this.module.walkController.walkToNextCollect(collect.templateId, collect))
  }

  private hideBar() {
    this.bar?.dispose()
    this.bar = undefined
  }
  private stop() {
    if (!this.collect) return
    this.module.messageSender.sendCollect(0, 0)
    this.end()
  }
  private end() {
    this.ties.cut()
    this.hideBar()
    if (!this.collect) return
    this.collect = undefined
    app.soundManager.stopSoundById(SOUNDTYPE.COLLECT_LOOP)
    this.selfRole.actionState.isCollecting = false
  }
  /** Stops without telling the server. */
  dispose() {
    this.end()
  }
}
