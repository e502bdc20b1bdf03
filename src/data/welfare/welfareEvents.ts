export {}

declare module '../types/EventType' {
  interface EventData {
    welfare_weekSignUpdate: undefined
    welfare_dailySignUpdate: undefined
    welfare_levelGiftUpdate: undefined
    welfare_qiyuan_update: undefined
    welfare_collectWordUpdate: undefined
    welfare_payInfo: undefined
    welfare_bindYuanBaoGiftInfoUpdate: undefined
    welfare_miJingUpdate: undefined
    welfare_sevenInvestUpdate: undefined
    /** Something new is open to the player. Kind 1: a holy artifact; 2: a function icon; 3: a skill. */
    welfare_popupNotice: readonly [kind: number, type: number, picture?: string, title?: string]
  }
}
