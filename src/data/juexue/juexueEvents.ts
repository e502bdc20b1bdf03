export {}

declare module '../types/EventType' {
  interface EventData {
    /** The manual that was read last; −1 for none. */
    playerInfo_updateJuexue: number
    updateJYSGInfo: undefined
  }
}
