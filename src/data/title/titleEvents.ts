import type { TitleItemInfo } from './TitleItemInfo'

declare module '../types/EventType' {
  interface EventData {
    /** The title that is shown from now on. */
    playerInfo_currentTitleUpdate: number
    playerInfo_titleAdd: TitleItemInfo
    /** The title. */
    playerInfo_titleRemove: number
  }
}
