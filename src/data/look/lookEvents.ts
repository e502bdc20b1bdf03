export {}

declare module '../types/EventType' {
  interface EventData {
    look_playerDetailUpdate: undefined
    common_look_player: undefined
  }
}
