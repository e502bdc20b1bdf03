export {}

declare module '../types/EventType' {
  interface EventData {
    login_serverUpdate: undefined
    login_roleListUpdate: undefined
    login_enterGame: undefined
    login_restart: undefined
    global_roleListShow: undefined
    global_socketClosed: undefined
  }
}
