export {}

declare module '../data/types/EventType' {
  interface EventData {
    /** In hours since 1970. */
    global_hourUpdate: number
    global_dayUpdate: undefined
    kuozhan_singleFinish: undefined
    kuozhanUpdateAllComplete: undefined
  }
}
