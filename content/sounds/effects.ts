import { SOUNDTYPE } from '../../src/data/types/SoundType'
import { bell, drum, gong, pluck, swish, wood } from './instruments'
import { pitchOf } from './notes'
import { Track } from './Track'

/** Plays notes one after the other and lets them ring. */
function run(track: Track, notes: string, step: number, at = 0, volume = 0.8) {
  notes.split(' ').forEach((note, i) => {
    track.add(pluck(pitchOf(note), 1.4, 0.35), at + i * step, volume)
  })
  return track
}
/** High and long sounds are softer, because they seem louder than others. */
const SOFT = 0.4
/** Played when a feature opens for the first time: a gong and a tune of its own. */
const opening = (notes: string) => run(new Track(2.6), notes, 0.13, 0.12).add(gong(110, 2.4), 0, 0.5).echo(0.5)
const coins = (pitches: number[]) =>
  pitches
    .reduce((track, pitch, i) => track.add(bell(pitch, 0.5), i * 0.07, 0.7 - i * 0.1), new Track(0.8))
    .echo(0.2)
    .loud(SOFT)

/** Sounds of the interface, by number. */
export const effects: Record<number, () => Track> = {
  [SOUNDTYPE.PANEL_OPEN]: () => run(new Track(0.9), '5 1*', 0.07, 0.03, 0.6).add(swish(500, 1800, 0.22), 0, 0.35),
  [SOUNDTYPE.PANEL_WEAPON_OPEN]: () =>
    new Track(1.3)
      .add(swish(1500, 6000, 0.3), 0, 0.8)
      .add(bell(2100, 1.1), 0.16, 0.5)
      .add(bell(3170, 0.9), 0.18, 0.25)
      .echo(0.3),
  [SOUNDTYPE.PANEL_CLOSE]: () => run(new Track(0.7), '1* 5', 0.06, 0, 0.45).add(swish(1500, 500, 0.18), 0, 0.25),
  [SOUNDTYPE.BTN_CLICK]: () => new Track(0.16).add(wood(940), 0, 0.8),
  [SOUNDTYPE.ROLE_UPLEVEL]: () =>
    run(new Track(2.8), '1 2 3 5 6 1* 3* 5*', 0.08, 0.1)
      .add(gong(147, 2.6), 0, 0.5)
      .add(bell(1760, 1.5), 0.75, 0.3)
      .echo(0.5),
  [SOUNDTYPE.ROLE_JUMP]: () =>
    new Track(0.5)
      .add(swish(400, 2200, 0.42), 0, 0.9)
      .add(drum(90), 0, 0.25)
      .loud(SOFT),
  [SOUNDTYPE.MAP_CLICK]: () => new Track(0.2).add(wood(520), 0, 0.7),
  [SOUNDTYPE.HORSE_MOUNT]: () =>
    [0, 0.13, 0.36, 0.49]
      .reduce((track, at, i) => track.add(wood(i % 2 ? 430 : 360), at, 0.9).add(drum(75), at, 0.3), new Track(0.9))
      .echo(0.15),
  [SOUNDTYPE.PANEL_SHOP_OPEN]: () => coins([2350, 2960, 2640]),
  [SOUNDTYPE.PANEL_SHOP_CLOSE]: () => coins([2640, 2350]),
  [SOUNDTYPE.COLLECT_LOOP]: () =>
    [0, 0.55]
      .reduce((track, at) => track.add(swish(900, 2600, 0.4), at, 0.6).add(wood(300), at + 0.3, 0.25), new Track(1.1))
      .loud(SOFT),
  [SOUNDTYPE.FUN_OPEN_HORSE]: () =>
    opening('1 5 1* 5* 3*')
      .add(wood(400), 0.9, 0.6)
      .add(wood(360), 1.03, 0.6)
      .add(wood(400), 1.26, 0.6)
      .add(wood(360), 1.39, 0.6),
  [SOUNDTYPE.FUN_OPEN_CLOAK]: () => opening('6 1* 2* 3* 6*').add(swish(500, 2600, 0.7), 0.5, 0.5),
  [SOUNDTYPE.FUN_OPEN_SWORD]: () =>
    opening('3 6 3* 2* 6*')
      .add(swish(1500, 6500, 0.35), 0.55, 0.7)
      .add(bell(2100, 1.2), 0.75, 0.4),
  [SOUNDTYPE.FUN_OPEN_PET]: () => opening('5 6 1* 2* 5*').add(bell(1320, 1), 0.8, 0.35).add(bell(1760, 1), 0.95, 0.35),
}
