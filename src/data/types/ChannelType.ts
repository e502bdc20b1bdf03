import { gameData } from '../../core/app'

/** Chat channels. */
export const CHANNELTYPE = {
  world: 1,
  club: 3,
  team: 4,
  channel5: 5,
  /** The loudspeaker. Each message costs an item. */
  laba: 6,
  /** Messages are stored for each partner and appear in no tab. */
  privateChat: 7,
  system: 99,
  /** Teams that look for members. */
  organizeTeam: 101,
  systemBroadcast: 901,
  /** Recorded, but not shown floating over the scene. */
  systemQuiet: 902,
  clubNotice: 903,
  /** Not shown in the chat strip of the main screen. */
  clubActivityNotice: 10000000,

  /** The channel to which each chat tab sends, and the channels that it shows. */
  tabChannelList: [99, 1, 5, 101, 4, 6, 3] as readonly number[],
  tabChannelGroups: [[99, 901, 902], [1], [5], [101], [4], [6], [3, 903, 10000000]] as readonly (readonly number[])[],

  /**
   * Returns the level that players need to write. Like the next two, returns `undefined` for channels without rules.
   */
  getSelfSeeLevel: (channel: number) => costOf(channel)?.value,
  /** Returns the level from which other players can see the messages. */
  getAllSeeLevel: (channel: number) => costOf(channel, 1)?.value,
  /** Returns the seconds between two messages. */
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

/** The maximum length of a message. Faces and items count as they are written. */
export const MAX_LETTERS = 50
/** The maximum length of a private message. */
export const LONGEST_PRIVATE_LINE = 120

/** The rules of a channel are in two rows of the cost table. This is the id of the first one. */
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
