export {}

declare module '../types/EventType' {
  interface EventData {
    common_mailListUpdate: undefined
    mainmenu_mailRedDot: undefined
    /** The mail that was read. */
    common_mailItemUpdate: number
    /** The mail whose items were taken. */
    common_mailItemChange: number
  }
}
