/** When to free a resource that has lost its last owner: never, at once or ten seconds later. */
export const ReleaseType = { never: 0, atOnce: 1, delayed: 2 } as const
