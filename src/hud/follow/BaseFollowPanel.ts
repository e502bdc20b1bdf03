import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { CopyBaseSceneInfo } from '../../data/copy/CopyBaseSceneInfo'
import type { TextKey } from '../../data/language/LanguagePack'
import { COPYTYPE } from '../../data/types/CopyType'
import type { Layout } from '../../ui/layout/layout'
import { promptPlace } from '../scenePopups'
import { CopyExitTips } from './CopyExitTips'
import { CopyFightBar } from './CopyFightBar'
import { FollowPanel } from './FollowPanel'

/** Seconds. The own role picks up drops for at most so long. */
const GET_DROP_TIME = 10
const FIGHT_BAR_DEPTH = 11
/** Between the last chat lines and the mark of an auto-fight. */
const FIGHT_BAR_Y = 126
/** Points from the middle of the screen to the end of the line, which leaves the close button of a window free. */
const EXIT_TIPS_X = 420

/** The panel beside the map in a dungeon. Starts auto-fighting, and leads the own role out at the end. */
export abstract class BaseFollowPanel<L extends Layout = Layout> extends FollowPanel<L> {
  /** Empty on the maps of bosses, which are no dungeons. */
  protected readonly copySceneInfo = gameData.copyInfo.curCopySceneInfo ?? new CopyBaseSceneInfo(0)
  protected copyFightBar: CopyFightBar | undefined
  private exitTips: CopyExitTips | undefined
  /** Points from the upper edge. */
  protected readonly exitTipsTop: number = 40
  private readonly dropChecks = this.keep(new SecondCounter((left) => this.checkDrops(left)))
  private isWaitingForDrops = false

  protected override getTimerData(): readonly [caption: string, seconds: number] | undefined {
    return ['副本剩余时间:', this.copySceneInfo.leftTime]
  }
  /** Returns `undefined` if the panel does not lead out. */
  protected getExitTipsData(): readonly [seconds: number, text: TextKey] | undefined {
    return [5, 'scene.copyExitTipsContent']
  }
  /** Returns the id of a pet of the player that would help here. */
  protected getRecommendedPetId(): number | undefined {
    return undefined
  }

  override prepare() {
    super.prepare()
    this.begin()
    this.recommendPet()
    const { copy_remainTimeUpdate, copy_monsterRemainUpdate, copy_finished } = gameData.eventTypes
    this.listen(this.copySceneInfo, copy_remainTimeUpdate, () => this.initTimeView())
    this.listen(this.copySceneInfo, copy_monsterRemainUpdate, () => this.monsterUpdate())
    this.listen(app.eventBus, copy_finished, () => this.copyFinishUpdate())
    this.initData()
  }
  /** Requests the panel's data from the server. */
  protected initData() {
    app.copyMessageSender.sendReqCopyTime()
    app.copyMessageSender.sendReqCopyKillInfo()
  }
  protected monsterUpdate() {}
  protected copyFinishUpdate() {}

  // The fight

  private begin() {
    if (COPYTYPE.isBeforeCountDown(gameData.copyInfo.copyId)) this.initThreeTwoOne(() => this.initTimeComplate())
    else this.initTimeComplate()
  }
  /** Called when the fight begins. */
  protected initTimeComplate() {
    this.initAutoAFK()
  }
  protected initAutoAFK() {
    const { copyId } = gameData.copyInfo
    if (COPYTYPE.isAutoAfkOnEnter(copyId)) this.controller.sceneModule.attackController.startAutoFight()
  }
  private recommendPet() {
    const petId = this.getRecommendedPetId()
    if (petId === undefined) return
    const options = { center: false, closeOnSceneChange: false }
    const tips = this.keep(app.panelManager.showPanel('RolePetRecommendedTips', petId, options))
    const { x, y } = promptPlace()
    tips?.setPosition(x, y)
  }
  protected initFightBar() {
    this.copyFightBar ??= this.keep(app.layerManager.hudLayer.addChild(new CopyFightBar(), FIGHT_BAR_DEPTH))
    this.copyFightBar.setPosition(gameData.screenWidth / 2 - 316, gameData.screenFoot + FIGHT_BAR_Y)
    return this.copyFightBar
  }

  // The end

  /** Lets the own role pick up the drops before it leaves. */
  protected initDropChecker() {
    if (this.isWaitingForDrops) return
    this.isWaitingForDrops = true
    this.controller.sceneModule.attackController.startAutoFight()
    this.dropChecks.start(GET_DROP_TIME)
  }
  private checkDrops(left: number) {
    const { dropList } = this.controller.sceneInfo
    if (left === GET_DROP_TIME || (left && dropList.getNearlyCanPickup({ includeDropping: true }))) return
    this.dropChecks.dispose()
    this.isWaitingForDrops = false
    this.initExitTips()
  }
  protected initExitTips() {
    const data = this.getExitTipsData()
    if (data) {
      this.exitTips?.dispose()
      this.exitTips = this.keep(new CopyExitTips(...data, () => this.onExitTipsEnd()))
      this.exitTips.setPosition(gameData.screenWidth / 2 + EXIT_TIPS_X, gameData.screenHeight - this.exitTipsTop)
      app.layerManager.topLayer.addChild(this.exitTips)
    }
    app.eventBus.announce(gameData.eventTypes.pop_allCopyIcon)
  }
  private onExitTipsEnd() {
    this.exitTips?.dispose()
    this.exitTips = undefined
    this.getExitCB()
  }
  /** Called when it is time to leave. */
  protected getExitCB() {
    app.copyTester.exitCopy()
  }
}
