/** What becomes of the pieces of a stack that the player has chosen; with `callBack` the asker decides. */
export const StackUse = { split: 0, use: 1, callBack: 2 } as const
export type StackUse = (typeof StackUse)[keyof typeof StackUse]
