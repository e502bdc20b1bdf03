import type { QuickUseItemInfo } from './QuickUseController'

declare module '../types/EventType' {
  interface EventData {
    /** The red dots of a kind were counted again. Carries the kind, one of `POPUPTYPE`. */
    pop_update: number
    show_betterEquipPanel: QuickUseItemInfo
    common_hideBetterEquip_Panel: undefined
    checkTouxianIsUp: undefined
  }
}
