import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { NxNode } from '../display/NxNode'
import { blockTaps, onPress } from '../display/onPress'
import type { Layout } from '../layout/layout'
import { showWhole } from './showWhole'

/** Milliseconds after which a panel is shown even if a picture is still missing. */
const LONGEST_WAIT = 1000

/** A window or popup of the layer manager. The "closeBtn" of its layout closes it. */
export class BasePanel<L extends Layout = Layout> extends NxNode<L> {
  /** Opacity of the dark board below the panel while it is the topmost one with a board. Negative = no board. */
  maskOpacity: number = MODEVALUETYPE.default
  /** If true, the panel covers the whole screen, so the scene behind it is not drawn. */
  isHideBack = false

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
    return app.layerManager.shows(this)
  }
  /** Creates a countdown of seconds in which the player sees the panel. */
  protected newSeenCounter(onSecond: (left: number) => void) {
    return this.keep(new SecondCounter(onSecond, () => this.isSeen))
  }

  /** Whether automatic actions must not disturb the player while the panel is open. */
  get blocksAutomaticActions() {
    return this.maskOpacity >= 0
  }

  /** Whether a prompt may be visible now. Call `restack` of the layer manager when this changes. */
  get isWelcome() {
    return true
  }

  /** Called after a tap beside the panel. */
  onMaskTouched() {}

  /** Keeps taps on the panel's background from reaching nodes below if there is no board between them. */
  blockBackgroundTaps() {
    const ground = this.findChild('bg')
    if (ground && !ground.touch && this.maskOpacity < 0) blockTaps(ground)
  }

  appear() {
    showWhole(this, LONGEST_WAIT)
  }

  /** Called just before the panel opens, when the fields of subclasses are initialised. */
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

  // Part of the agreed interface, not called yet

  /** Hides the panel until it is shown again. */
  hide() {
    this.removeFromParent()
    app.layerManager.restack()
  }
}
