/** Ids in the cost table for escorts, from blue to red. */
export const COSTTYPE = {
  HUSONG_BLUE_FIGURE_NUM: 337,
  HUSONG_PURPLE_FIGURE_NUM: 338,
  HUSONG_ORANGER_FIGURE_NUM: 339,
  HUSONG_RED_FIGURE_NUM: 340,
  HUSONG_FIGURE_NUMS: [337, 338, 339, 340] as readonly number[],

  HUSONG_BLUE_COST: 341,
  HUSONG_PURPLE_COST: 342,
  HUSONG_ORANGER_COST: 343,
  HUSONG_RED_COST: 344,
  HUSONG_COST: [341, 342, 343, 344] as readonly number[],
} as const
