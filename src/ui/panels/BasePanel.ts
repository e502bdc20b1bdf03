import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { NxNode } from '../display/NxNode'
import { keepTaps, onPress } from '../display/onPress'
import type { Layout } from '../layout/layout'
import { showWhole } from './showWhole'

/** Milliseconds after which a panel shows without a picture that does not come. */
const LONGEST_WAIT = 1000

/** A window or popup of the layer manager. The "closeBtn" of its layout closes it. */
export class BasePanel<L extends Layout = Layout> extends NxNode<L> {
  /** How dark the board under it is while it is the topmost such panel; negative for none. */
  maskOpacity: number = MODEVALUETYPE.default
  /** Covers the whole screen, so the scene behind it need not be drawn. */
  isHideBack = false
  /** Some of its pictures are still to come, and it with them. */
  private isAwaited = false

  constructor(layoutName?: L['name']) {
    super(layoutName)
    const closeBtn = this.findChild('closeBtn')
    if (closeBtn) onPress(closeBtn, () => this.dispose())
  }

  /** Above 0 for the main windows of modules. */
  getModulePanelID() {
    return -1
  }
  protected get isSeen() {
    return !this.isAwaited && app.layerManager.shows(this)
  }
  /** Counts seconds in which the player sees the panel. They begin anew when something has covered it. */
  protected newSeenCounter(onSecond: (left: number) => void) {
    return this.keep(new SecondCounter(onSecond, () => !this.isSeen))
  }

  /** What runs by itself leaves a player alone who has such a panel open. */
  get keepsPlayer() {
    return this.maskOpacity >= 0
  }

  /** A tap beside the panel. */
  onMaskTouched() {}

  /** Without a board below it, taps on its own ground would reach whatever lies there. */
  holdGround() {
    const ground = this.findChild('bg')
    if (ground && !ground.touch && this.maskOpacity < 0) keepTaps(ground)
  }

  appear() {
    this.isAwaited = showWhole(this, LONGEST_WAIT, () => {
      this.isAwaited = false
    })
  }

  /** Right before it opens; what subclasses say about themselves is known by then. */
  prepare() {}

  show() {
    app.layerManager.addPanel(this)
  }

  override dispose() {
    if (this.released) return
    app.layerManager.onPanelClosed(this)
    super.dispose()
    app.eventBus.announce(gameData.eventTypes.global_panelDisposed, this)
  }

  // Agreed on, not used yet

  /** Until it is shown again. */
  hide() {
    this.removeFromParent()
    app.layerManager.restack()
  }
}
