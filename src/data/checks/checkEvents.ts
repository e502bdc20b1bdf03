import type { QuickUseItemInfo } from './QuickUseController'

declare module '../types/EventType' {
  interface EventData {
    /** The red dots of this kind, one of `POPUPTYPE`, were counted anew. */
    pop_update: number
    show_betterEquipPanel: QuickUseItemInfo
    common_hideBetterEquip_Panel: undefined
    checkTouxianIsUp: undefined
  }
}
