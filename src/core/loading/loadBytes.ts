import { app } from '../app'
import { ReleaseType } from './ReleaseType'

/** Reads a file once, so that the loader need not keep it. The answer has no bytes when there was no such file. */
export function loadBytes(path: string, owner: object, answer: (bytes: Uint8Array | undefined) => void) {
  const arrived = ({ data }: { data: Uint8Array | undefined }) => {
    app.loadManager.releaseQuote(path, owner)
    answer(data)
  }
  app.loadManager.loadBinary(path, arrived, owner, ReleaseType.atOnce)
}
