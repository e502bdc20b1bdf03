export {}

declare module '../types/EventType' {
  interface EventData {
    common_mailListUpdate: undefined
    mainmenu_mailRedDot: undefined
    /** Id of the changed mail. */
    common_mailItemUpdate: number
    /** Id of the mail whose attachments were taken. */
    common_mailItemChange: number
  }
}
