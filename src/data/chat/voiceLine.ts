/** The content of a voice line. */
export interface VoiceLine {
  /** False while the file is only on the sender's device. */
  isUploaded: boolean
  seconds: number
  file: string
  /** The transcript. May be empty. */
  text: string
}

/** Example: " voice|1|3|77_1772856000|你好". The last part may be missing. */
const form = /^ voice\|([01])\|(\d{1,6})\|([^|]*)(?:\|(.*))?$/s

export function readVoiceLine(message: string): VoiceLine | undefined {
  const [, isUploaded, seconds = '', file = '', text = ''] = form.exec(message) ?? []
  return isUploaded === undefined ? undefined : { isUploaded: isUploaded === '1', seconds: Number(seconds), file, text }
}

export const writeVoiceLine = ({ isUploaded, seconds, file, text }: VoiceLine) =>
  [' voice', Number(isUploaded), seconds, file, text].join('|')

/** Whether the name is a role id and the second of the recording. Other names could point to any file. */
export const isVoiceFile = (name: string) => /^\d+_\d+$/.test(name)
