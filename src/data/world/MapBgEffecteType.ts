/** What moves behind a map; the map table names it. */
export const MapBgEffecteType = {
  MAPBG_EMPTY: 0,
  MAPBG_STATIC: 1,
  MAPBG_STATIC_CHANGE: 2,
  /** Effects in the background's own layer; with `TOP` over the scene, here and below. */
  MAPBG_STATIC_EFFECT: 3,
  MAPBG_STATIC_EFFECT_TOP: 4,
  MAPBG_DOUBLE_MOVING_EFFECT: 5,
  MAPBG_DOUBLE_MOVING_EFFECT_TOP: 6,
} as const
