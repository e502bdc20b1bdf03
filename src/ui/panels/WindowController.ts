import { app } from '../../core/app'
import type { BaseModule, ModuleData } from './BaseModule'
import type { BasePanel } from './BasePanel'
import type { PanelOptions } from './LayerManager'

interface Window extends BasePanel {
  /** Selects what the opening data name; windows without tabs need none. */
  selectTabs?(data: ModuleData): void
}

/** Opens the window of a feature, of which there is one at a time, and whatever else belongs to it. */
export abstract class WindowController<M extends BaseModule = BaseModule, W extends Window = Window> {
  protected readonly panelOptions: PanelOptions = {}
  /** What opens over the window, by the id that asks for it; tabs may follow the id. */
  protected readonly popups: Readonly<Record<number, () => void>> = {}
  private readonly shownOnce = new Map<string, BasePanel>()
  private window: W | undefined

  constructor(readonly module: M) {}

  protected abstract newPanel(): W

  /** The window while it is open. */
  get panel(): W | undefined {
    return this.window?.released ? undefined : this.window
  }

  /** One that is open already only selects its tabs. */
  showPanel(data?: ModuleData) {
    const panel = this.panel ?? this.make()
    const popup = this.popups[data?.[0] ?? 0]
    const tabs = popup ? data?.slice(1) : data
    // First, so that no page is made that nobody has asked for.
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

  /** One of a kind at a time: the popup that is open stays, with what it is about. */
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
