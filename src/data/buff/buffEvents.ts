export {}

declare module '../types/EventType' {
  interface EventData {
    /** Number of buffs that are shown. */
    buff_listUpdate: number
  }
}
