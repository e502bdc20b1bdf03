import type { PopupKey, Popups } from '../../app/popups'
import { app } from '../../core/app'
import { print } from '../../core/log'
import type { BasePanel } from './BasePanel'
import type { PanelOptions } from './LayerManager'

/** A panel that can be opened by key, without knowing its class. */
export interface PanelInfo {
  panelKey: string
  panelClass: new (
    // biome-ignore lint/suspicious/noExplicitAny: each panel takes an argument of its own
    argument?: any,
  ) => BasePanel
}

/** Opens panels by key. There is one per key, created when it is first shown. */
export class PanelManager {
  private readonly infos = new Map<string, PanelInfo>()
  private readonly panels = new Map<string, BasePanel>()

  registerPanelList(infos: readonly PanelInfo[]) {
    for (const info of infos) this.infos.set(info.panelKey, info)
  }

  /** `argument` is passed to the constructor. It is ignored if the panel exists already. */
  showPanel<K extends PopupKey>(
    key: K,
    argument?: ConstructorParameters<Popups[K]>[0],
    options?: PanelOptions,
  ): BasePanel | undefined {
    const info = this.infos.get(key)
    if (!info) {
      print('界面类名未注册', key)
      return undefined
    }
    const panel = this.getPanelByType(key) ?? this.make(info, argument)
    app.layerManager.addPanel(panel, options)
    return this.getPanelByType(key)
  }
  private make({ panelKey, panelClass }: PanelInfo, argument: unknown) {
    const panel = new panelClass(argument)
    this.panels.set(panelKey, panel)
    panel.atEnd(() => {
      if (this.panels.get(panelKey) === panel) this.panels.delete(panelKey)
    })
    return panel
  }
  hidePanel(key: PopupKey) {
    this.panels.get(key)?.dispose()
  }
  /** Returns `undefined` if the panel has closed. */
  getPanelByType(key: PopupKey) {
    const panel = this.panels.get(key)
    return panel?.released ? undefined : panel
  }
}
