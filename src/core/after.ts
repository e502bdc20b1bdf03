import { platform } from '../platform/Platform'
import { app } from './app'

/** Runs a function once after a delay in real time. Returns a function that cancels it. */
export function after(milliseconds: number, run: () => void): () => void {
  const end = platform.clock.elapsed() + milliseconds
  const timer = {}
  const cancel = () => app.ticker.removeFrameCallback(wait, timer)
  const wait = () => {
    if (platform.clock.elapsed() < end) return
    cancel()
    run()
  }
  app.ticker.addFrameCallback(wait, timer)
  return cancel
}
