import { NoSuchFile } from './NoSuchFile'

const TRIES = 4

/** Connections have gaps: what fails is tried a few times before the failure is told. */
export async function tryAgain<T>(run: () => Promise<T>): Promise<T> {
  for (let tries = TRIES; ; tries--) {
    try {
      return await run()
    } catch (error) {
      if (tries <= 1 || error instanceof NoSuchFile) throw error
    }
  }
}
