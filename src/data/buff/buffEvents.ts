export {}

declare module '../types/EventType' {
  interface EventData {
    /** How many are shown. */
    buff_listUpdate: number
  }
}
