/** What the text of a voice line says. */
export interface VoiceLine {
  /** False while only the sender's device has the file. */
  isUploaded: boolean
  seconds: number
  file: string
  /** What was understood; may be empty. */
  text: string
}

/** " voice|1|3|77_1772856000|你好", of which the last part may be missing. */
const form = /^ voice\|([01])\|(\d{1,6})\|([^|]*)(?:\|(.*))?$/s

export function readVoiceLine(message: string): VoiceLine | undefined {
  const [, isUploaded, seconds = '', file = '', text = ''] = form.exec(message) ?? []
  return isUploaded === undefined ? undefined : { isUploaded: isUploaded === '1', seconds: Number(seconds), file, text }
}

export const writeVoiceLine = ({ isUploaded, seconds, file, text }: VoiceLine) =>
  [' voice', Number(isUploaded), seconds, file, text].join('|')

/** Only names of a role id and the second of the recording: any other could lead to a foreign file. */
export const isVoiceFile = (name: string) => /^\d+_\d+$/.test(name)
