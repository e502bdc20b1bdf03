import { expect, test } from 'vitest'
import { OFFSETPOINTS } from './OffsetPoints'

test.each([
  // distance, frames, first height, highest point, frame of the highest point
  [0, 50, -15, -229, 14],
  [99, 50, -15, -229, 14],
  [100, 55, -18, -229, 15],
  [350, 64, -16, -229, 19],
  [950, 98, 0, -229, 28],
  [1500, 137, -9, -229, 36],
  [1799, 150, -6, -230, 45],
  [1800, 151, -2, -229, 44],
  [5000, 151, -2, -229, 44],
])('a jump of %i pixels takes %i frames', (distance, frames, first, peak, peakFrame) => {
  const arc = OFFSETPOINTS.getArcByDistance(distance)
  expect([arc.length, arc[0], Math.min(...arc), arc.indexOf(peak)]).toEqual([frames, first, peak, peakFrame])
})

test('every jump rises steadily, falls for more than twice as long, and lands', () => {
  for (let distance = 0; distance <= 1800; distance += 100) {
    const arc = OFFSETPOINTS.getArcByDistance(distance)
    const peak = Math.min(...arc)
    const rise = arc.indexOf(peak)
    const top = arc.lastIndexOf(peak)
    const steps = arc.slice(1).map((height, frame) => height - (arc[frame] ?? 0))
    expect(steps.slice(0, rise).every((step) => step < 0)).toBe(true)
    expect(steps.slice(rise).every((step) => step >= 0)).toBe(true)
    expect(arc.at(-1)).toBe(0)
    const share = (arc.length - 1 - top) / rise
    expect(share).toBeGreaterThan(2.15)
    expect(share).toBeLessThan(2.55)
  }
})
