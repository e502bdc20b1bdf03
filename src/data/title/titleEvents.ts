import type { TitleItemInfo } from './TitleItemInfo'

declare module '../types/EventType' {
  interface EventData {
    /** Id of the title that is worn from now on. */
    playerInfo_currentTitleUpdate: number
    playerInfo_titleAdd: TitleItemInfo
    /** Id of the title. */
    playerInfo_titleRemove: number
  }
}
