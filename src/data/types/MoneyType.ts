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
  /** A price that can be paid either with bound ingots or with ingots, but not with both together. */
  bybFirst: 100,
} as const
