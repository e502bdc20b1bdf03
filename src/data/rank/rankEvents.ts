export {}

declare module '../types/EventType' {
  interface EventData {
    /** The type of the ranking. */
    common_rankListUpdate: number
    /** The dungeon. */
    common_rankListParsed: number
    common_rankInfoClear: undefined
  }
}
