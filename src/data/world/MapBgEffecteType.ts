/** Types of moving backgrounds, as in the map table. */
export const MapBgEffecteType = {
  MAPBG_EMPTY: 0,
  MAPBG_STATIC: 1,
  MAPBG_STATIC_CHANGE: 2,
  /** Types with effects in the background. Those with `TOP` play their effects over the scene. */
  MAPBG_STATIC_EFFECT: 3,
  MAPBG_STATIC_EFFECT_TOP: 4,
  MAPBG_DOUBLE_MOVING_EFFECT: 5,
  MAPBG_DOUBLE_MOVING_EFFECT_TOP: 6,
} as const
