/** The type of a trigger selects its handler. The event selects what the handler does. */
export const TRIGGEREVENTTYPE = {
  guide: 1,
  popup: 2,
  walk: 3,
  fly: 4,
  func: 5,
  task: 6,
  /** Links in chat and texts. */
  common: 9,

  // Events of walk
  walkToNpc: 103,
  walkToMonster: 104,
  walkTo: 105,
  walkToCollect: 107,
  walkToNpcNoPanel: 108,
  rushToCollect: 109,
  walkToPointDirect: 110,

  // Events of fly
  flyToNpc: 403,
  flyToMonster: 404,
  flyToPoint: 405,
  flyToCollect: 407,

  // Events of task
  taskAccept: 601,
  taskSubmit: 602,

  // Events of common
  clubCommonTigger: 201,
  teamCommonTigger: 202,
  richLabelImgCommonTigger: 901,
  itemCommonTigger: 902,
  clubWareHouseCommonTigger: 903,
  checkPlayerCommonTigger: 904,
  checkPlayerEquipCommonTigger: 905,

  // Events of guide
  guideRide: 1006,
  newlyGuideEnter: 1007,
  guideTips: 1008,
  npcShowHideHandler: 1009,
  collectShowHideHandler: 1010,
  guideMovieCamera: 1011,
  guideMovieShake: 1012,
  guideMovieNextId: 1013,
  guideMovieMonsterAdd: 1015,
  guideMovieSceenBlack: 1016,
  guideMovieBoatMove: 1017,
  guideMoviceAddBuff: 1018,
  guideMovieSceenLock: 1019,
  guideNewFunPre: 1051,
  guideNewFunOpen: 1052,
  guideNewArrow: 1053,
  guideNewNextTrigger: 1054,
  guideClickTaskView: 1055,
  guideClickNpcPanel: 1056,
  guideClosePanel: 1099,
  guideStopAfkAndWalk: 1100,
  guideAfk: 1101,
  guideClickBtn: 1102,
  guideTaskFlyShoe: 1103,
  guideVIPExperience: 1104,

  // Events of func
  enterCopy: 1500,
  exitCopy: 1501,
  openFunctionPanel: 2001,
  showDialogue: 3001,
  closeAllPanels: 5001,
} as const
