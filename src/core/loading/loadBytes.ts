import { app } from '../app'
import { ReleaseType } from './ReleaseType'

/**
 * Reads a file before all waiting pictures, and does not keep it in the loader. Passes on `undefined` if the load
 * failed.
 */
export function loadBytes(path: string, owner: object, answer: (bytes: Uint8Array | undefined) => void) {
  const arrived = ({ data }: { data: Uint8Array | undefined }) => {
    app.loadManager.releaseQuote(path, owner)
    answer(data)
  }
  app.loadManager.loadBinary(path, arrived, owner, ReleaseType.atOnce, true)
}
