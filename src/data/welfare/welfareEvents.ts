import type { Novelty } from './Novelty'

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
    /** The player has unlocked something new. */
    welfare_popupNotice: readonly [kind: Novelty, type: number, picture?: string, title?: string]
  }
}
