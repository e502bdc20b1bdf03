export {}

declare module '../types/EventType' {
  interface EventData {
    fashion_infoUpdate: readonly [type: number, templateId: number]
    fashion_wornUpdate: readonly [type: number, templateId: number]
    /** The type of the last closet in the message, or 0. */
    fashion_updateCloset: readonly [type: number]
    /** A look that the player did not own before. `value` is its template id. */
    fashion_typeUpdate: { readonly type: number; readonly value: number }
  }
}
