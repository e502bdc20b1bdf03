import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { MAPTYPE } from '../../data/types/MapType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxSprite } from '../../ui/display/NxSprite'
import type { EffectView } from '../../ui/effects/EffectFactory'
import { AutoFightBehavior } from '../behaviours/AutoFightBehavior'
import { CollectBehavior } from '../behaviours/CollectBehavior'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import { OwnRoleSteps } from './OwnRoleSteps'
import { OwnRoleTarget } from './OwnRoleTarget'
import { SceneRoleView } from './SceneRoleView'

/** Points above the middle of the screen, so that the text for a new level stays visible. */
const TASK_EFFECT_HEIGHT = 250
/** Frames between two checks whether an escort has stopped. */
const ESCORT_INTERVAL = 60

/** The own role. Also controls everything that it does by itself or for the player. */
export class SelfSceneRole extends SceneRoleView<SelfSceneRoleInfo> {
  private steps: OwnRoleSteps | undefined
  private target: OwnRoleTarget | undefined
  private fightBehavior: AutoFightBehavior | undefined
  private collectBehavior: CollectBehavior | undefined
  private lightShadow: NxSprite | undefined
  private levelUpEffect: EffectView | undefined
  private framesToLook = 0
  private framesToPortals = 0
  private framesToEscort = 0
  // Several events in one frame are shown once.
  private levelUpPending = false
  private taskDonePending = false
  private taskHandedInPending = false

  override initView(info: SelfSceneRoleInfo) {
    super.initView(info)
    gameData.selfPlayerInfo.selfScenePos = info.scenePos
    gameData.knownLevel ||= gameData.selfPlayerInfo.level
    // The level may have risen while the map was loading.
    this.levelUpPending = gameData.knownLevel < gameData.selfPlayerInfo.level
    this.steps = new OwnRoleSteps(info)
    this.target = new OwnRoleTarget(info)
    this.fightBehavior = new AutoFightBehavior(info)
    this.collectBehavior = new CollectBehavior(info)
    this.ties.everyFrame(this.onTick)
  }
  protected override addListeners() {
    super.addListeners()
    const { info, ties } = this
    const { eventTypes, selfPlayerInfo } = gameData
    ties.listen(info, eventTypes.playerInfo_collectIdUpdate, () => this.collectBehavior?.init(info.collectId))
    ties.listen(info, eventTypes.playerInfo_jumpEnd, () => this.steps?.land())
    ties.listen(app.eventBus, eventTypes.global_padReset, this.onPadReleased)
    ties.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, () => {
      this.levelUpPending = true
    })
    ties.listen(app.eventBus, eventTypes.common_taskCanSubmit, () => {
      this.taskDonePending = true
    })
    ties.listen(app.eventBus, eventTypes.common_taskFinished, () => {
      this.taskHandedInPending = true
    })
  }

  private onTick(_seconds: number, frames: number) {
    this.showNews()
    this.info.sceneModule.actionPathController.resume()
    this.framesToLook -= frames
    if (this.framesToLook <= 0) {
      this.framesToLook = app.ticker.frames6
      this.steps?.followPad()
      this.steps?.jumpOver()
      if (!this.info.isMoving && this.target?.choose()) this.refreshStateAction()
    }
    this.framesToEscort -= frames
    if (this.framesToEscort <= 0) {
      this.framesToEscort = ESCORT_INTERVAL
      this.continueEscort()
    }
    this.framesToPortals -= frames
    if (this.framesToPortals > 0) return
    this.framesToPortals = app.ticker.frames15
    this.steps?.enterPortal()
  }
  /**
   * Continues an escort after a refused flight, a talk or a death, because the player cannot steer the role during it.
   */
  private continueEscort() {
    const { actionState, isMoving, sceneModule } = this.info
    const isBusy = isMoving || actionState.isDead() || sceneModule.panelController.awaitsAnswer
    if (!isBusy && !gameData.selfPlayerInfo.actionPath) sceneModule.mapEnterController.resumeEscort()
  }

  // News for the player

  private showNews() {
    if (this.levelUpPending) this.showLevelUp()
    if (this.taskDonePending) showTaskEffect(FIGURETYPE.TASK_COMPLETE_EFFECT)
    if (this.taskHandedInPending) showTaskEffect(FIGURETYPE.TASK_SUBMIT_EFFECT)
    this.levelUpPending = this.taskDonePending = this.taskHandedInPending = false
  }
  private showLevelUp() {
    app.soundManager.playSound(SOUNDTYPE.ROLE_UPLEVEL, { waits: true })
    const options = { invertY: true, disposeOnEnd: false }
    this.levelUpEffect ??= app.effectFactory.create(FIGURETYPE.ROLE_UPLEVEL_EFFECT, options)
    this.levelUpEffect?.move(this.info.scenePos.x, this.info.scenePos.y)
    this.levelUpEffect?.init(app.layerManager.buffLayer)
    this.levelUpEffect?.playAction()
    const { selfPlayerInfo, templates } = gameData
    while (gameData.knownLevel < selfPlayerInfo.level) {
      const opened = templates.funPreOpenTemplateList.getOpenTemplate(++gameData.knownLevel)
      if (opened) app.triggerDispatcher.doTriggerById(opened.openTriggerId)
    }
  }

  // Position

  override moveTo(x: number, y: number) {
    super.moveTo(x, y)
    this.levelUpEffect?.move(x, y)
    this.lightShadow?.setPosition(x, -y)
    this.info.sceneModule.viewController.centerOnSelf()
  }
  protected override onMoveEnd() {
    super.onMoveEnd()
    this.target?.checkRange()
  }
  /** Does not end jumps. After a mere tap on the joystick, the role continues its previous path. */
  private onPadReleased() {
    const { actionState, sceneModule } = this.info
    const { selfPlayerInfo } = gameData
    if (!actionState.getJumping() && !selfPlayerInfo.actionPath) sceneModule.walkController.stopMove()
  }

  // Visibility: always shown, and cannot be tapped

  override updateSettingVisible() {}
  override isClickable() {
    return false
  }
  protected override initShadow() {
    super.initShadow()
    const light = app.uiFactory.newNxSprite()
    light.loadOutPic('sceneRoleBg1.png', () => light.setAdditive(true))
    light.setPosition(this.info.scenePos.x, -this.info.scenePos.y)
    this.lightShadow = light
  }
  protected override showFigure() {
    super.showFigure()
    if (this.lightShadow) app.layerManager.shadowLayer.addChild(this.lightShadow)
  }
  protected override hideFigure() {
    super.hideFigure()
    this.lightShadow?.removeFromParent()
  }

  // Actions

  protected override onBuffStateChanged() {
    super.onBuffStateChanged()
    const { buffState, isMoving, sceneModule } = this.info
    gameData.selfPlayerInfo.escorting = buffState.isEscorting()
    if (isMoving && !buffState.canMove()) sceneModule.walkController.pause()
  }

  override playAttack(action?: number, isReset?: boolean) {
    const isStarted = super.playAttack(action, isReset)
    const { defaultPlayerAttacks } = gameData.templates.actionTemplateList
    if (isStarted) this.info.actionState.actionAttacking = true
    gameData.attackActionIndex = (gameData.attackActionIndex + 1) % defaultPlayerAttacks.length
    return isStarted
  }
  protected override onFigureActionEnd() {
    this.resumeAfterAttack()
    super.onFigureActionEnd()
  }
  /** Another action may replace the attack, so its end would never be reported. */
  protected override onFigureHoldEnd() {
    this.resumeAfterAttack()
    super.onFigureHoldEnd()
  }
  private resumeAfterAttack() {
    this.info.actionState.actionAttacking = false
    this.info.sceneModule.actionPathController.resume()
  }
  /** Plays mounting or dismounting. */
  playJumpHorse(isUp: boolean) {
    const { jumpHorseOn, jumpHorseOff } = gameData.templates.actionTemplateList
    this.figure?.playAction(isUp ? jumpHorseOn : jumpHorseOff)
  }
  /** The name of a rider is higher. */
  endJumpHorse() {
    this.refreshStateAction()
    this.updateNamePosition()
  }

  protected override onDied() {
    const { info } = this
    const { copyInfo, currentMapId, selfPlayerInfo, eventTypes } = gameData
    info.actionState.actionAttacking = false
    info.sceneModule.actionPathController.end()
    super.onDied()
    const continuesFight = copyInfo.copyId > 0 || MAPTYPE.isBossMap(currentMapId)
    if (continuesFight && info.actionState.isAutoFighting()) selfPlayerInfo.relifeNeedAFK = true
    info.stopCollecting()
    info.stopMove()
    if (COPYTYPE.canShowRelivePanel(copyInfo.copyId)) app.eventBus.announce(eventTypes.common_relive_panel)
  }

  override dispose() {
    this.fightBehavior?.dispose()
    this.collectBehavior?.dispose()
    super.dispose()
    this.levelUpEffect?.dispose()
    this.lightShadow?.dispose()
  }
}

function showTaskEffect(id: number) {
  const { screenWidth, screenHeight, GAME_SCALE } = gameData
  const effect = app.effectFactory.attachEffect(id, { container: app.layerManager.screenEffectLayer })
  effect?.move(screenWidth / 2 / GAME_SCALE, (screenHeight / 2 + TASK_EFFECT_HEIGHT) / GAME_SCALE)
}
