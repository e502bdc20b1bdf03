export type VoiceFields = Readonly<Record<string, string>>

/** The microphone, and the voice messages on this device. These answers are those of a device without one. */
export class VoiceBox {
  /** Records into a file; `withText` also writes down what is said. */
  record(_file: string, _withText: boolean) {}
  /** Ends the recording. There is no text when nothing was recorded, and an empty one when it was not understood. */
  stop(told?: (text: string | undefined) => void) {
    told?.(undefined)
  }
  /** The fields go with the file. */
  upload(_url: string, _file: string, _fields: VoiceFields, ended: (success: boolean, answer: string) => void) {
    ended(false, '')
  }
  download(_url: string, _file: string, ended: (success: boolean) => void) {
    ended(false)
  }
  /** Ends also when the file cannot be played. */
  play(_file: string, ended: () => void) {
    ended()
  }
  remove(_file: string) {}
}
