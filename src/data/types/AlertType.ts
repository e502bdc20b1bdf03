/** The kinds of message boxes. They differ in their buttons. */
export const ALERTTYPE = {
  /** 确认 */
  notice: 1,
  /** 确认 or 取消, and a cross to close it. */
  question: 2,
  /** 是 or 否 */
  yesNo: 3,
  /** 组队挑战 or 单人挑战 */
  teamOrAlone: 4,
  /** 继续强化 */
  strengthen: 5,
  /** Only a cross to close it. */
  information: 6,
} as const

export type AlertType = (typeof ALERTTYPE)[keyof typeof ALERTTYPE]
