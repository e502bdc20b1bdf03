import type { HttpAnswer, HttpOptions } from '../Platform'

/** An HTTP request that waits until the test responds. */
export class FakeRequest {
  private settle: { resolve: (answer: HttpAnswer) => void; reject: (error: Error) => void } | undefined
  readonly answered = new Promise<HttpAnswer>((resolve, reject) => {
    this.settle = { resolve, reject }
  })

  constructor(
    readonly url: string,
    readonly options: HttpOptions = {},
  ) {}

  answer(text: string, status = 200) {
    this.settle?.resolve({ status, text })
  }
  /** Fails as if the server could not be reached. */
  fail() {
    this.settle?.reject(new Error('No connection'))
  }
}
