import { drum, flute, gong, pluck, wood } from './instruments'
import { pitchOf, readNotes } from './notes'
import { Track } from './Track'

interface Tune {
  /** Seconds. */
  beat: number
  key: number
  lead: 'flute' | 'strings'
  melody: string
  /** The lowest note of each bar of four beats. Strings play upwards from it. */
  ground: string
  beaten?: 'drum' | 'wood' | 'gong' | 'march'
}

const tunes: Record<number, Tune> = {
  /** The village: a bright morning. */
  1001: {
    beat: 0.58,
    key: 293.66,
    lead: 'strings',
    melody: `3 5_ 6_ 5 3 | 2_ 3_ 5 2- | 1 2_ 3_ 5 6 | 5--- | 6 1*_ 6_ 5 3 | 5_ 6_ 5_ 3_ 2- | 3 2_ 1_ 6. 1 | 2---
      | 3 5_ 6_ 1* 6 | 5_ 6_ 5 3- | 2 3_ 5_ 3 2 | 1--- | 6. 1_ 2_ 3 5 | 3_ 5_ 2_ 3_ 1 6. | 5. 6._ 1_ 2 3 | 1---`,
    ground: '1 5. 1 5. 6. 2 6. 5. 1 3 2 1 6. 1 5. 1',
    beaten: 'wood',
  },
  /** The bamboo wood: a flute that nobody sees. */
  1002: {
    beat: 0.86,
    key: 261.63,
    lead: 'flute',
    melody: `6.-- 1_ 2_ | 3--- | 5 3_ 2_ 1 2 | 6.--- | 1-- 2_ 3_ | 5-- 6 | 5_ 3_ 2 3- | 2---
      | 3-- 5_ 6_ | 1*-- 6 | 5 6_ 5_ 3 2 | 3--- | 2 3_ 2_ 1 6. | 6.---`,
    ground: '6. 3. 5. 6. 1 5. 3. 2. 6. 1 5. 3. 2. 6.',
  },
  /** The cave: water, dark and far gongs. */
  1003: {
    beat: 0.92,
    key: 220,
    lead: 'strings',
    melody: `6.--- | 0 3 2- | 6.--- | 0 1 2 3 | 5--- | 3 2 6.- | 0 5. 6.- | 1--- | 2 3 6- | 5 3 2- | 6.--- | 0---`,
    ground: '6. 6. 2. 6. 5. 6. 3. 6. 2. 5. 6. 6.',
    beaten: 'gong',
  },
  /** Strongholds and battlefields: quick strings above the drums of a march. */
  1004: {
    beat: 0.42,
    key: 246.94,
    lead: 'strings',
    melody: `6._ 6._ 1_ 2_ 3 3 | 2_ 3_ 2_ 1_ 6.- | 6._ 6._ 1_ 2_ 3 5 | 3_ 2_ 3_ 5_ 6-
      | 6_ 6_ 5_ 3_ 5 3 | 2_ 3_ 5_ 3_ 2- | 1_ 2_ 3_ 2_ 1 6. | 5._ 6._ 1_ 2_ 6.-
      | 1* 6_ 5_ 6- | 5 3_ 2_ 3- | 2_ 3_ 5_ 6_ 5 3 | 2 1_ 2_ 3- | 1* 6_ 5_ 6- | 5 3_ 5_ 6- | 3_ 2_ 1_ 6._ 1 2 | 6.---
      | 6 6_ 1*_ 6 5 | 3_ 5_ 6_ 5_ 3- | 2 2_ 3_ 5 3 | 2_ 1_ 2_ 3_ 6.- | 3_ 3_ 5_ 6_ 1* 6 | 5_ 6_ 5_ 3_ 2- | 3_ 2_ 1_ 2_ 3 5 | 6.---`,
    ground: '6. 6. 6. 2 6. 2 1 6. 6. 1 5. 6. 6. 2 1 6. 6. 6. 2 6. 1 5. 1 6.',
    beaten: 'march',
  },
  /** The first screen: setting out at dawn. */
  1006: {
    beat: 0.78,
    key: 293.66,
    lead: 'flute',
    melody: `5.-- 6._ 1_ | 2-- 3 | 5 6_ 5_ 3 2 | 3--- | 5-- 6_ 1*_ | 2*- 1* 6 | 5 3_ 5_ 6 5 | 3--- | 2-- 3_ 5_ | 6 5_ 3_ 2 1 | 2 3_ 2_ 6. 1 | 1---`,
    ground: '1 5. 1 6. 1 2 5. 6. 2 6. 5. 1',
    beaten: 'drum',
  },
}

/** The same notes return in every bar, so keep them. */
const notes = new Map<string, Float32Array>()
function string(pitch: number, seconds: number, softness: number) {
  const key = [pitch, seconds, softness].join()
  const note = notes.get(key) ?? pluck(pitch, seconds, softness)
  notes.set(key, note)
  return note
}

function play({ beat, key, lead, melody, ground, beaten }: Tune) {
  const bars = ground.split(' ')
  const track = new Track(bars.length * 4 * beat + 1.5)
  for (const { note, start, length } of readNotes(melody)) {
    if (note.startsWith('0')) continue
    const pitch = pitchOf(note, key)
    if (lead === 'flute') track.add(flute(pitch, length * beat + 0.08), start * beat, 0.42)
    else track.add(string(pitch, length * beat + 1.6, 0.3), start * beat, 0.85)
  }
  bars.forEach((low, bar) => {
    const root = pitchOf(low, key / 2)
    // Root, fifth, octave and twelfth, softly
    for (const [i, ratio] of [1, 1.5, 2, 3].entries()) {
      track.add(string(root * ratio, 2.6, 0.7), (bar * 4 + i) * beat, i ? 0.3 : 0.5)
    }
    if (beaten === 'gong' && bar % 4 === 0) track.add(gong(82, 5), bar * 4 * beat, 0.28)
    if (beaten === 'drum' && bar % 2 === 0) track.add(drum(62), bar * 4 * beat, 0.5)
    if (beaten === 'march') for (const at of [0, 1.5, 2]) track.add(drum(at ? 78 : 62), (bar * 4 + at) * beat, 0.4)
    if (beaten === 'wood') for (const at of [1, 3]) track.add(wood(680), (bar * 4 + at) * beat, 0.07)
  })
  // A flute never fades, so it seems louder than strings.
  return track.echo(0.55).loud(lead === 'flute' ? 0.5 : 0.8)
}

/** The music, by number. */
export const music: Record<number, () => Track> = Object.fromEntries(
  Object.entries(tunes).map(([id, tune]) => [id, () => play(tune)]),
)
