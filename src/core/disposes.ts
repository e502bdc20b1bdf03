/** Disposes of everything that can be; whatever is missing is skipped. */
export function disposes(...things: readonly ({ dispose?(): void } | undefined)[]) {
  for (const thing of things) thing?.dispose?.()
}
