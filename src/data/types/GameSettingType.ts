const keys = {
  // Stored on the device
  PLAYMUSIC: 'isPlayMusic',
  SHOWOTHERPLAYER: 'showOtherPlayer',
  SHOWMONSTER: 'showMonster',
  SHOWEFFECT: 'showEffect',
  SHOWTITLE: 'showTitle',
  SKILLSHAKE: 'skillShake',
  /** Whether green and blue equipment is sold when the bag is nearly full. */
  AUTOSELL: 'autoSell',
  AUTOANGERSKILL: 'autoAngerSkill',
  POWERSAVING: 'powerSaving',
  /** In percent. */
  MUSIC_VALUE: 'musicValue',
  SOUND_VALUE: 'soundValue',

  // Stored on the server
  /** Whether the player pays for revivals during auto-fight. */
  TONGZHITYPE1: 1,
  /** Notifications about offline fighting. */
  TONGZHITYPE2: 2,
  TONGZHITYPE3: 3,
  /** Notifications about double escorts. */
  TONGZHITYPE4: 4,
  /** Whether the role joins or creates a team for offline fighting. */
  TONGZHITYPE5: 5,
  /** Whether purple equipment that is worse than the worn piece is smelted when the bag is nearly full. */
  AUTOSMELT: 101,
  TONGZHITYPES: [1, 2, 3, 4, 5, 101] as readonly number[],
} as const

/** The keys of the client's settings. */
export const GAMESETTINGTYPE: typeof keys & {
  /** The current value of the setting, not its key. */
  skillShake: boolean
} = { ...keys, skillShake: true }
