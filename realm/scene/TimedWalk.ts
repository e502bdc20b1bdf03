import { getPointDistance } from '../../src/core/utils/points'
import type { Point } from '../../src/platform/engine/EngineNode'

/** Milliseconds. The client's frame, the time unit of speeds. */
export const FRAME = 1000 / 60

/** A walk by the clock, for fighters that no client controls. */
export class TimedWalk {
  /** When each point is reached, in milliseconds. */
  private readonly times: number[] = []

  constructor(
    readonly points: readonly Readonly<Point>[],
    readonly speed: number,
    private readonly start: number,
  ) {
    let time = start
    for (const [i, point] of points.entries()) {
      time += (getPointDistance(points[i - 1] ?? point, point) / speed) * FRAME
      this.times.push(time)
    }
  }

  /** Returns the rest of the walk at another speed. */
  continueAt(speed: number, now: number) {
    return new TimedWalk([this.at(now), ...this.points.slice(this.passedAt(now) + 1)], speed, now)
  }

  get end() {
    return this.points.at(-1)
  }
  isOverAt(time: number) {
    return time >= (this.times.at(-1) ?? this.start)
  }
  /** Returns the index of the last passed point. −1 = none yet. */
  passedAt(time: number) {
    return this.times.findLastIndex((arrival) => arrival <= time)
  }
  at(time: number): Readonly<Point> {
    const passed = this.passedAt(time)
    const from = this.points[passed] ?? this.points[0] ?? { x: 0, y: 0 }
    const to = this.points[passed + 1]
    const [began = 0, ends = 0] = this.times.slice(passed)
    if (!to) return from
    const share = (time - began) / (ends - began)
    return { x: Math.round(from.x + (to.x - from.x) * share), y: Math.round(from.y + (to.y - from.y) * share) }
  }
}
