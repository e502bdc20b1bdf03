export {}

declare module '../types/EventType' {
  interface EventData {
    /** Type of the ranking. */
    common_rankListUpdate: number
    /** Id of the dungeon. */
    common_rankListParsed: number
    common_rankInfoClear: undefined
  }
}
