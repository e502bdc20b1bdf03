import type { DownloadProgress } from '../Platform'

/** A download that arrives or fails when the test says so. */
export class FakeDownload {
  private settle: { resolve: (bytes: Uint8Array) => void; reject: (error: Error) => void } | undefined
  readonly ended = new Promise<Uint8Array>((resolve, reject) => {
    this.settle = { resolve, reject }
  })

  constructor(
    readonly url: string,
    readonly progress: DownloadProgress = () => {},
  ) {}

  arrive(bytes: Uint8Array) {
    this.settle?.resolve(bytes)
  }
  break(error = new Error('The connection broke off')) {
    this.settle?.reject(error)
  }
}
