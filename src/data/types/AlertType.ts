/** The kinds of message boxes, by the answers that they offer. */
export const ALERTTYPE = {
  /** 确认 */
  notice: 1,
  /** 确认 or 取消, or a cross. */
  question: 2,
  /** 是 or 否 */
  yesNo: 3,
  /** 组队挑战 or 单人挑战 */
  teamOrAlone: 4,
  /** 继续强化 */
  strengthen: 5,
  /** A text that a cross takes away. */
  information: 6,
} as const

export type AlertType = (typeof ALERTTYPE)[keyof typeof ALERTTYPE]
