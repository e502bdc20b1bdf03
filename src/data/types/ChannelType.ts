import { gameData } from '../../core/app'

/** Chat channels. */
export const CHANNELTYPE = {
  world: 1,
  club: 3,
  team: 4,
  channel5: 5,
  /** Loudspeaker; each message takes an item. */
  laba: 6,
  /** Kept for each partner; stands in no tab. */
  privateChat: 7,
  system: 99,
  /** Teams that look for members. */
  organizeTeam: 101,
  systemBroadcast: 901,
  /** Recorded without floating over the scene. */
  systemQuiet: 902,
  clubNotice: 903,
  /** Stays out of the chat strip of the main screen. */
  clubActivityNotice: 10000000,

  /** The channel that each chat tab speaks to, and those that it shows. */
  tabChannelList: [99, 1, 5, 101, 4, 6, 3] as readonly number[],
  tabChannelGroups: [[99, 901, 902], [1], [5], [101], [4], [6], [3, 903, 10000000]] as readonly (readonly number[])[],

  /** The lowest level that may speak. Like the two below, undefined for channels without rules. */
  getSelfSeeLevel: (channel: number) => costOf(channel)?.value,
  /** The level from which others see what is said. */
  getAllSeeLevel: (channel: number) => costOf(channel, 1)?.value,
  /** Seconds between two messages. */
  getChatCD: (channel: number) => costOf(channel, 1)?.value2,

  getIconPath(channel: number) {
    const flag = flags[channel]
    return flag && `flagNew/ui_flag${flag}.png`
  },
} as const

const { world, channel5, laba, club, team, system, systemQuiet, organizeTeam, clubNotice } = CHANNELTYPE

const flags: Record<number, number> = {
  [system]: 1,
  [systemQuiet]: 1,
  [world]: 2,
  [channel5]: 3,
  [organizeTeam]: 4,
  [team]: 5,
  [laba]: 6,
  [club]: 7,
  [clubNotice]: 7,
}

/** Of a line that is typed. Faces and items count as they are written. */
export const MOST_LETTERS = 50
/** Of a line to a friend. */
export const LONGEST_PRIVATE_LINE = 120

/** The first of two rows of the cost table that hold a channel's rules. */
export const channelCosts: Record<number, number> = {
  [world]: 350,
  [channel5]: 352,
  [laba]: 354,
  [club]: 356,
  [team]: 358,
}

function costOf(channel: number, row = 0) {
  const first = channelCosts[channel]
  return first === undefined ? undefined : gameData.templates.costTemplateList.getCostInfo(first + row)
}
