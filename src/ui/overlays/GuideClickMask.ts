import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { SecondCounter } from '../../core/SecondCounter'
import type { GuideEffectGroupTemplateInfo } from '../../data/tables/GuideEffectGroupTemplateInfo'
import type { NewlyGuideEffTempInfo } from '../../data/tables/NewlyGuideEffTempInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { DisplayProxy } from '../display/DisplayProxy'
import { NxNode } from '../display/NxNode'
import { onQuietPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { newScreenBoard } from '../panels/LayerManager'

const ABOVE_DIALOGS = 99
const EFFECT_DEPTH = 10
/** Seconds after which a step that the player sees continues by itself. */
const CONTINUE_AFTER = 10
/** Height of a window, which is also that of the lowest screen. */
const WINDOW_HEIGHT = 720

/**
 * A step of the newbie guide: arrows point at something, and the next tap anywhere triggers it. One mask is reused for
 * all steps.
 */
export class GuideClickMask extends NxNode {
  private step: GuideEffectGroupTemplateInfo | undefined
  private effects: DisplayProxy[] = []
  private readonly counter = this.keep(
    new SecondCounter(
      (left) => left || this.proceed(),
      () => this.visible,
    ),
  )

  constructor() {
    super()
    const catcher = this.addChild(newScreenBoard('boardNew/ui_alphaBoard.png'))
    onQuietPress(catcher, () => this.proceed())
    // After these events its target is gone, and it must not block the next window.
    const { global_socketClosed, common_resetGame, show_npcPanel, global_panelDisposed } = gameData.eventTypes
    this.listen(app.eventBus, show_npcPanel, this.close)
    this.listen(app.eventBus, global_socketClosed, this.close)
    this.listen(app.eventBus, common_resetGame, this.close)
    this.listen(app.eventBus, global_panelDisposed, this.onPanelClosed)
  }

  get isGuiding() {
    return this.step !== undefined
  }

  /** Shows a step. If another one is visible, only closes that one. */
  showTip(stepId: number) {
    const step = gameData.templates.guideEffectGroupTemplateList.getTemplate(stepId)
    if (!step) return
    if (this.isGuiding) return this.close()
    this.step = step
    app.layerManager.topLayer.addChild(this, ABOVE_DIALOGS)
    for (const info of step.effInfos) {
      if (info.type !== GUIDECLICKTYPE.EFFECT) continue
      const effect = app.effectFactory.attachEffect(info.effectId, {
        container: this,
        depth: EFFECT_DEPTH,
        position: placeOf(info),
        disposeOnEnd: false,
      })
      effect?.setRotate(info.getRotate())
      if (effect) this.effects.push(effect)
    }
    this.followWindows()
    this.everyFrame(this.followWindows)
    this.counter.start(CONTINUE_AFTER)
  }
  /**
   * Hides the mask while panels are hidden. The dialog that has led to this step may still be open, or the window that
   * the arrow points into may still wait for its pictures.
   */
  private followWindows() {
    const { showsPanels, awaited } = app.layerManager
    this.setVisible(showsPanels && !awaited.size)
  }

  /** Ends the step if the player closes the window that the arrow points into. Its page may still wait for pictures. */
  private onPanelClosed({ data: panel }: EventOf<'global_panelDisposed'>) {
    const isLast = panel instanceof BasePanel && panel.maskOpacity >= 0 && !app.layerManager.coveringPanels.length
    if (isLast && this.step?.effInfos.some(isInWindow)) this.close()
  }

  /** Continues with the sound of a tap, even if the player has not tapped. */
  private proceed() {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    const triggerId = this.step?.clickTriggerId ?? 0
    this.close()
    app.triggerDispatcher.doTriggerById(triggerId)
  }

  private close() {
    if (!this.isGuiding) return
    this.counter.dispose()
    app.ticker.removeFrameCallback(this.followWindows, this)
    this.step = undefined
    for (const effect of this.effects.splice(0)) effect.dispose()
    gameData.selfPlayerInfo.updateIdleFlags()
    this.removeFromParent()
  }

  override dispose() {
    this.close()
    super.dispose()
  }
}

/** Whether an effect points into a window. The others point at the main screen. */
const isInWindow = ({ posXtype }: NewlyGuideEffTempInfo) => posXtype === GUIDECLICKTYPE.CTENTER

/** Windows are higher up on higher screens. */
function placeOf(info: NewlyGuideEffTempInfo) {
  const { x, y } = info.getDisplayPos()
  return { x, y: isInWindow(info) ? y + (gameData.screenHeight - WINDOW_HEIGHT) / 2 : y }
}
