const steps: Record<string, number> = { 1: 0, 2: 2, 3: 4, 5: 7, 6: 9 }
/** Hertz. The first note of the scale: D. */
const KEY = 293.66

/**
 * Returns the frequency of a numbered note of the five-tone scale. "5*" is an octave higher than "5", and "5." an
 * octave lower.
 */
export function pitchOf(note: string, key = KEY) {
  const octave = note.split('*').length - note.split('.').length
  return key * 2 ** ((steps[note[0] ?? ''] ?? 0) / 12 + octave)
}

interface Note {
  note: string
  /** In beats. */
  start: number
  length: number
}

/**
 * Reads notes such as "5 3_ 2_ 1-- 0". A note lasts one beat; "_" halves it, and each "-" adds a beat. 0 is silence,
 * and "|" has no meaning.
 */
export function readNotes(text: string): Note[] {
  let start = 0
  return text
    .split(/[\s|]+/)
    .filter(Boolean)
    .map((note) => {
      const length = (1 + note.split('-').length - 1) / 2 ** (note.split('_').length - 1)
      start += length
      return { note, start: start - length, length }
    })
}
