export type VoiceFields = Readonly<Record<string, string>>

/** The microphone and the voice messages on this device. This class is for devices without a microphone. */
export class VoiceBox {
  /** Records into a file. With `withText`, also transcribes the speech. */
  record(_file: string, _withText: boolean) {}
  /** Ends the recording. The text is `undefined` if nothing was recorded, and empty if nothing was understood. */
  stop(callback?: (text: string | undefined) => void) {
    callback?.(undefined)
  }
  /** Uploads the file with additional form fields. */
  upload(_url: string, _file: string, _fields: VoiceFields, ended: (success: boolean, answer: string) => void) {
    ended(false, '')
  }
  download(_url: string, _file: string, ended: (success: boolean) => void) {
    ended(false)
  }
  /** Also calls `ended` if the file cannot be played. */
  play(_file: string, ended: () => void) {
    ended()
  }
  remove(_file: string) {}
}
