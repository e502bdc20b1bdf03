import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { NxNode } from '../display/NxNode'
import type { Layout } from '../layout/layout'
import type { BaseModule } from './BaseModule'
import type { TabPlace } from './TabPlace'

const DEPTH = 100

/** The page of a tab in a window. */
export class NxBaseTabPanel<M extends BaseModule = BaseModule, L extends Layout = Layout> extends NxNode<L> {
  readonly module: M
  readonly tabId: number
  private readonly container: NxNode

  constructor({ module, container, tabId }: TabPlace<M>, layoutName?: L['name']) {
    super(layoutName)
    this.module = module
    this.container = container
    this.tabId = tabId
  }

  show() {
    if (!this.getParent()) this.container.addChild(this, DEPTH)
    this.listen(app.eventBus, gameData.eventTypes.guide_click_btn, this.vmwareClickHandler)
    app.eventBus.announce(gameData.eventTypes.global_tabPanelShow, [this.tabId, this])
  }
  hide() {
    this.removeFromParent()
    app.eventBus.removeEventListener(gameData.eventTypes.guide_click_btn, this.vmwareClickHandler, this)
    app.eventBus.announce(gameData.eventTypes.global_tabPanelHide, [this.tabId, this])
  }

  /** Called when the guide presses one of the page's buttons for the player. */
  protected vmwareClickHandler(_event: EventOf<'guide_click_btn'>) {}

  override dispose() {
    if (this.released) return
    app.layerManager.onPanelClosed(this)
    app.eventBus.announce(gameData.eventTypes.global_panelDisposed, this)
    super.dispose()
  }
}
