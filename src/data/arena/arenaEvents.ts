import type { WarRankInfo } from '../war/WarRankInfo'

declare module '../types/EventType' {
  interface EventData {
    man_arena_info_update: undefined
    man_arena_match: readonly [own: WarRankInfo, opponent: WarRankInfo]
    man_arena_show_panel: undefined
    man_arena_buy: undefined
  }
}
