export {}

declare module '../types/EventType' {
  interface EventData {
    /** Id of the last manual in the message. −1 = none. */
    playerInfo_updateJuexue: number
    updateJYSGInfo: undefined
  }
}
