/** What moves behind a map; the map table names it. */
export const MapBgEffecteType = {
  MAPBG_EMPTY: 0,
  MAPBG_STATIC: 1,
  MAPBG_STATIC_CHANGE: 2,
  /** Effects that play in the background; those of the types with `TOP` play over the scene. */
  MAPBG_STATIC_EFFECT: 3,
  MAPBG_STATIC_EFFECT_TOP: 4,
  MAPBG_DOUBLE_MOVING_EFFECT: 5,
  MAPBG_DOUBLE_MOVING_EFFECT_TOP: 6,
} as const
