export const MONEYTYPE = {
  /** Ingots. */
  yb: 1,
  bindYb: 2,
  /** Copper. */
  tongBi: 3,
  /** Guild contribution. */
  clubYb: 4,
  /** Chivalry points. */
  xyValue: 5,
  honor: 5,
  shengWang: 7,
  /** A price that bound ingots alone or ingots alone can pay. */
  bybFirst: 100,
} as const
