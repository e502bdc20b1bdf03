import type { Clock } from '../Platform'

/** A clock that stands still until a test advances it. */
export class HeadlessClock implements Clock {
  private passed = 0

  /** Starts at noon in the server's time zone by default. */
  constructor(private readonly start = Date.UTC(2026, 2, 7, 4)) {}

  advance(milliseconds: number) {
    this.passed += milliseconds
  }
  elapsed() {
    return this.passed
  }
  now() {
    return this.start + this.passed
  }
}
