/** When a loaded resource is let go: never, with its last owner, or ten seconds later. */
export const ReleaseType = { never: 0, atOnce: 1, delayed: 2 } as const
