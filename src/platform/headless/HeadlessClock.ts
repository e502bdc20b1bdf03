import type { Clock } from '../Platform'

/** Stands still until a test moves it. */
export class HeadlessClock implements Clock {
  private passed = 0

  /** By default noon in the server's zone. */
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
