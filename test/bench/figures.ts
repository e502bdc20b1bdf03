/**
 * A measured figure and its upper limit. Ratios compare two things in the same run, so they do not depend on the
 * machine.
 */
export interface Figure {
  name: string
  value: number
  most: number
}

export const median = (values: readonly number[]) => [...values].sort((a, b) => a - b)[values.length >> 1] ?? 0

/** Returns the median of the own times divided by the median of the other ones. */
export const ratioOf = (times: readonly (readonly [own: number, other: number])[]) =>
  median(times.map(([own]) => own)) / median(times.map(([, other]) => other))

export function timeOf(run: () => void) {
  const start = performance.now()
  run()
  return performance.now() - start
}

/** In bytes. Only exact if the browser was started with `--enable-precise-memory-info`. */
export const usedMemory = () => (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize
