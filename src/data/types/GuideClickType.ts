/** Constants of the newbie guide. Each group belongs to one field of a guide step. */
export const GUIDECLICKTYPE = {
  NONE: 0,

  // What a delayed guide waits for
  DELAY_TIME: 0,
  DELAY_PANEL: 1,

  // The position of an arrow
  LEFT: 1,
  CTENTER: 2,
  RIGHT: 3,
  BOTTOM: 1,
  TOP: 2,

  EFFECT: 1,
  BLACK_SCEEN: 2,

  // The rotation of an arrow: 0, −90, −180, −270 degrees
  ROTATE_RIGHT: 1,
  ROTATE_TOP: 2,
  ROTATE_LEFT: 3,
  ROTATE_BOTTM: 4,

  // What the panel of a new function shows
  FUN_ICON: 0,
  SKILL_ICON: 1,
  FIGURE_ICON: 2,

  // Buttons that the guide presses. Their panels listen to `guide_click_btn`
  CLICK_LINGWU: 1,
  CLICK_BIG_SKILL: 2,
  CLICK_MAIL_GET: 3,
  CLICK_VIP: 4,
  CLICK_COPY_LONGWEN: 5,
  CLICK_LONGWEN_RESOLVE: 6,
  CLICK_LONGWEN_EQUIP: 7,
  CLICK_EQUIP_RONGLIAN: 8,
  CLICK_ZHAOHUAN_DOG: 9,
  CLICK_SIGN: 10,
  CLICK_OPEN_LEFT_ICON: 11,
  CLICK_SHEN_BING_UP: 12,
  CLICK_EQUIP_ON_BODY: 13,
} as const
