/** A measured figure and the most that it should be. Ratios compare two things in one run, so that no machine matters. */
export interface Figure {
  name: string
  value: number
  most: number
}

export const median = (values: readonly number[]) => [...values].sort((a, b) => a - b)[values.length >> 1] ?? 0

/** How many times as long as the other each run took, usually. */
export const ratioOf = (times: readonly (readonly [own: number, other: number])[]) =>
  median(times.map(([own]) => own)) / median(times.map(([, other]) => other))

export function timeOf(run: () => void) {
  const start = performance.now()
  run()
  return performance.now() - start
}

/** In bytes. The browser has to be told to count them exactly. */
export const usedMemory = () => (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize
