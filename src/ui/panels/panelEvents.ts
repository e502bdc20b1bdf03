import type { BasePanel } from './BasePanel'
import type { NxBaseTabPanel } from './NxBaseTabPanel'

declare module '../../data/types/EventType' {
  interface EventData {
    global_panelDisposed: BasePanel | NxBaseTabPanel
    global_tabPanelShow: readonly [tabId: number, page: NxBaseTabPanel]
    global_tabPanelHide: readonly [tabId: number, page: NxBaseTabPanel]
    common_closePopups: undefined
  }
}
