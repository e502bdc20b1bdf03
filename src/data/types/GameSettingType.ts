const keys = {
  // Kept on the device
  PLAYMUSIC: 'isPlayMusic',
  SHOWOTHERPLAYER: 'showOtherPlayer',
  SHOWMONSTER: 'showMonster',
  SHOWEFFECT: 'showEffect',
  SHOWTITLE: 'showTitle',
  SKILLSHAKE: 'skillShake',
  /** Sells green and blue equipment when the bag gets full. */
  AUTOSELL: 'autoSell',
  AUTOANGERSKILL: 'autoAngerSkill',
  POWERSAVING: 'powerSaving',
  /** In percent. */
  MUSIC_VALUE: 'musicValue',
  SOUND_VALUE: 'soundValue',

  // Kept by the server
  /** Pays for revivals during auto-fight. */
  TONGZHITYPE1: 1,
  /** Tells about offline fighting. */
  TONGZHITYPE2: 2,
  TONGZHITYPE3: 3,
  /** Tells about double escorts. */
  TONGZHITYPE4: 4,
  /** Joins or makes a team for offline fighting. */
  TONGZHITYPE5: 5,
  /** Smelts purple equipment that is worse than the worn when the bag gets full. */
  AUTOSMELT: 101,
  TONGZHITYPES: [1, 2, 3, 4, 5, 101] as readonly number[],
} as const

/** The keys of the client's settings. */
export const GAMESETTINGTYPE: typeof keys & {
  /** The setting itself; the settings keep it up to date. */
  skillShake: boolean
} = { ...keys, skillShake: true }
