/** Disposes of each object. Skips `undefined` and objects without `dispose`. */
export function disposes(...things: readonly ({ dispose?(): void } | undefined)[]) {
  for (const thing of things) thing?.dispose?.()
}
