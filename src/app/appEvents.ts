export {}

declare module '../data/types/EventType' {
  interface EventData {
    common_resetGame: undefined
    common_pkModeChange: undefined
  }
}
