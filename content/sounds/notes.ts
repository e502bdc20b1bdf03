const steps: Record<string, number> = { 1: 0, 2: 2, 3: 4, 5: 7, 6: 9 }
const KEY = 293.66

/** Numbered notes of the five-tone scale: "5" lies below "1*", and "5." an octave under "5". */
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

/** "5 3_ 2_ 1-- 0": a note lasts a beat, half of one with "_", one more for each "-"; 0 is silence, "|" is for the eye. */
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
