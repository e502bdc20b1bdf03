/** What happens to the pieces that the player takes from a stack. With `callBack`, the caller decides. */
export const StackUse = { split: 0, use: 1, callBack: 2 } as const
export type StackUse = (typeof StackUse)[keyof typeof StackUse]
