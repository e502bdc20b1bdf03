export {}

declare module '../types/EventType' {
  interface EventData {
    sign_stateUpdate: undefined
    worldMap_otherPlayer_update: undefined
  }
}
