export {}

declare module '../types/EventType' {
  interface EventData {
    setting_showOtherPlayersUpdate: undefined
    setting_showMonstersUpdate: undefined
    setting_serviceUpdate: undefined
    setting_zhiZunServiceUpdate: undefined
  }
}
