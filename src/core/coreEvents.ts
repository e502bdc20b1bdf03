export {}

declare module '../data/types/EventType' {
  interface EventData {
    /** Hours since the epoch. */
    global_hourUpdate: number
    global_dayUpdate: undefined
    kuozhan_singleFinish: undefined
    kuozhanUpdateAllComplete: undefined
  }
}
