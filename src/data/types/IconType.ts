/** Icons of the main screen and how they are laid out. Numbers of different groups may be the same. */
export const ICONTYPE = {
  // Phases of a timed icon
  preTime: 1,
  start: 2,
  end: 3,

  // What an icon does when its line folds
  shrinkType0: 0,
  shrinkType2: 2,
  shrinkType1: 1,
  shrinkTypeList: [0, 2, 1] as readonly number[],

  // Where function icons stand
  topGroup1: 1,
  topGroup2: 2,
  topGroup3: 3,
  bottomGroup1: 10,
  bottomGroup2: 20,
  bottomGroup3: 30,
  bottomGroup4: 40,
  specialGroup: 50,
  groupTypeList: [1, 2, 3, 10, 20, 30, 40, 50] as readonly number[],

  // Where a line folds to
  topGroupFoldType: 4,
  bottomGroupFoldType: 2,
  rightGroupFoldType: 3,

  /** The picture lies in a loaded sheet. */
  plistLoad: 0,
  /** The picture is a file of its own. */
  outLoad: 1,

  // Function icons
  dabao: 101,
  fuwenta: 102,
  market: 103,
  shop: 104,
  recharge: 105,
  shrink: 106,
  map: 107,
  rank: 108,
  dynasty: 109,
  treasureHunt: 110,
  welfare: 111,
  daily: 112,
  copy: 113,
  advanceNotice: 114,
  juexue: 116,
  horse: 117,
  role: 118,
  hecheng: 119,
  cloak: 120,
  weapon: 121,
  achieve: 122,
  shenBing: 123,
  club: 124,
  sheath: 125,
  rolePet: 126,
  transfer: 127,
  war: 128,
  holyBeast: 129,
  leichong: 130,
  buyCloud: 131,
  equipSuit: 132,
  xilian: 133,
  openActivity: 134,
  everyDayCharge: 137,

  // Activity icons with a view of their own
  combatAct: 1,
  VS1: 21,
  VS2: 25,
  VS3: 26,

  // Fixed controls and buttons
  controlPad: 301,
  skillPad: 302,
  settingBtn: 303,
  afkBtn: 304,
  stateBtn: 305,
  buffBtn: 306,
  strengthenBtn: 307,
  vipBtn: 308,
  menuBottomBtn: 309,
  menuUpBtn: 310,
  socialBtn: 311,
  smallMapBtn: 312,
  bag: 314,
  ybInvestBtn: 315,
  funPre: 999,
  /** Those of the main screen, in the order in which they are made. */
  localIconTypeList: [301, 302, 303, 304, 305, 306, 308, 309, 310, 311, 312, 314, 999, 315] as readonly number[],

  // Buttons inside dungeons and battles
  drug: 401,
  exitBtn: 402,
  inspire: 403,
  jiange_fly: 404,
  jiange_rank: 405,

  getFoldType() {
    return this.bottomGroupFoldType
  },
  getGroupTypeList() {
    return this.groupTypeList
  },
  getLocalTypeList() {
    return this.localIconTypeList
  },
} as const
