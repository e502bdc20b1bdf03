/** Effects of a buff on its bearer. These are the `states` of a `BuffEffectTemplateInfo`. */
export const BUFFSTATE = {
  rooted: 1,
  disarmed: 2,
  hidden: 5,
  invincible: 7,
  masked: 8,
  noCollecting: 9,
  escorting: 11,
} as const
