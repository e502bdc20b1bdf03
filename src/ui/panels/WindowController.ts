import { app } from '../../core/app'
import type { BaseModule, ModuleData } from './BaseModule'
import type { BasePanel } from './BasePanel'
import type { PanelOptions } from './LayerManager'

interface Window extends BasePanel {
  /** Selects the tabs in the opening data. Windows without tabs do not need it. */
  selectTabs?(data: ModuleData): void
}

/** Opens the window and the popups of a feature. There is only one window at a time. */
export abstract class WindowController<M extends BaseModule = BaseModule, W extends Window = Window> {
  protected readonly panelOptions: PanelOptions = {}
  /** Popups that open over the window, by the first id in the opening data. Tabs may follow the id. */
  protected readonly popups: Readonly<Record<number, () => void>> = {}
  private readonly shownOnce = new Map<string, BasePanel>()
  private window: W | undefined

  constructor(readonly module: M) {}

  protected abstract newPanel(): W

  /** The open window, or `undefined`. */
  get panel(): W | undefined {
    return this.window?.released ? undefined : this.window
  }

  /** Opens the window. If it is open already, only selects its tabs. */
  showPanel(data?: ModuleData) {
    const panel = this.panel ?? this.make()
    const popup = this.popups[data?.[0] ?? 0]
    const tabs = popup ? data?.slice(1) : data
    // Select the tabs first, so that no other page is created.
    if (tabs?.length) panel.selectTabs?.(tabs)
    if (!panel.released) app.layerManager.addPanel(panel, this.panelOptions)
    popup?.()
  }

  private make() {
    const panel = this.newPanel()
    this.window = panel
    panel.atEnd(() => {
      if (this.window === panel) this.window = undefined
    })
    return panel
  }

  /** Opens a popup unless one of the same kind is open. An open one is shown again with its old content. */
  protected showOnce(kind: string, make: () => BasePanel) {
    const open = this.shownOnce.get(kind)
    const popup = open && !open.released ? open : make()
    this.shownOnce.set(kind, popup)
    popup.show()
  }

  dispose() {
    this.panel?.dispose()
  }
}
