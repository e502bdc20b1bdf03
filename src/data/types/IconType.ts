/** Icons of the main screen and constants for their layout. Different groups use the same numbers. */
export const ICONTYPE = {
  // Phases of a timed icon
  preTime: 1,
  start: 2,
  end: 3,

  // What an icon does when its row is folded
  shrinkType0: 0,
  shrinkType2: 2,
  shrinkType1: 1,
  shrinkTypeList: [0, 2, 1] as readonly number[],

  // Positions of function icons
  topGroup1: 1,
  topGroup2: 2,
  topGroup3: 3,
  bottomGroup1: 10,
  bottomGroup2: 20,
  bottomGroup3: 30,
  bottomGroup4: 40,
  specialGroup: 50,
  groupTypeList: [1, 2, 3, 10, 20, 30, 40, 50] as readonly number[],

  // Directions in which a row folds
  topGroupFoldType: 4,
  bottomGroupFoldType: 2,
  rightGroupFoldType: 3,

  /** The picture is part of a loaded sprite sheet. */
  plistLoad: 0,
  /** The picture is a separate file. */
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

  // Activity icons with their own view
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
  /** The icons of the main screen, in the order in which they are created. */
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
