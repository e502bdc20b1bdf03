import { app, gameData } from '../../core/app'
import { NxNode } from '../display/NxNode'
import type { Layout } from '../layout/layout'
import type { BaseModule } from './BaseModule'

const DEPTH = 100

/** A page of a window, behind one of its tabs. */
export class NxBaseTabPanel<M extends BaseModule = BaseModule, L extends Layout = Layout> extends NxNode<L> {
  constructor(
    readonly module: M,
    protected readonly container: NxNode,
    readonly tabId: number,
    layoutName?: L['name'],
  ) {
    super(layoutName)
  }

  show() {
    if (!this.getParent()) this.container.addChild(this, DEPTH)
    app.eventBus.addEventListener(gameData.eventTypes.guide_click_btn, this.vmwareClickHandler, this)
    app.eventBus.announce(gameData.eventTypes.global_tabPanelShow, [this.tabId, this])
  }
  hide() {
    this.removeFromParent()
    this.removeGuideListener()
    app.eventBus.announce(gameData.eventTypes.global_tabPanelHide, [this.tabId, this])
  }

  /** The guide presses one of the page's buttons for the player. */
  protected vmwareClickHandler(_event: unknown) {}
  private removeGuideListener() {
    app.eventBus.removeEventListener(gameData.eventTypes.guide_click_btn, this.vmwareClickHandler, this)
  }

  override dispose() {
    if (this.released) return
    this.removeGuideListener()
    app.layerManager.onPanelClosed(this)
    app.eventBus.announce(gameData.eventTypes.global_panelDisposed, this)
    super.dispose()
  }
}
