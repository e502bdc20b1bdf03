export {}

declare module '../types/EventType' {
  interface EventData {
    fashion_infoUpdate: readonly [type: number, templateId: number]
    fashion_wornUpdate: readonly [type: number, templateId: number]
    /** The type is that of the closet that was read last; 0 without one. */
    fashion_updateCloset: readonly [type: number]
    /** A look that the player did not have; the value is its template. */
    fashion_typeUpdate: { readonly type: number; readonly value: number }
  }
}
