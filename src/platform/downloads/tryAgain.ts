import { NoSuchFile } from './NoSuchFile'

const MAX_TRIES = 4

/** Runs a download up to four times, because connections fail now and then. Missing files are not tried again. */
export async function tryAgain<T>(run: () => Promise<T>): Promise<T> {
  for (let tries = MAX_TRIES; ; tries--) {
    try {
      return await run()
    } catch (error) {
      if (tries <= 1 || error instanceof NoSuchFile) throw error
    }
  }
}
