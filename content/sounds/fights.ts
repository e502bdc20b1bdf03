import { bell, drum, gong, pluck, swish, wood } from './instruments'
import { Track } from './Track'

/** Sounds of fights are heard all the time, so they are softer than those of buttons. */
const SOFT = 0.3
const CLEAR = 0.42
const MIGHTY = 0.6

/** A spear that cuts through the air and hits something. */
const stab = (from: number, to: number, weight: number) =>
  new Track(0.34)
    .add(swish(from, to, 0.2), 0, 0.9)
    .add(bell(weight * 12, 0.15), 0.14, 0.1)
    .add(drum(weight), 0.13, 0.4)
    .loud(SOFT)
/** A bow string that snaps back, and the flying arrow. */
const shot = (pitch: number) =>
  new Track(0.34)
    .add(pluck(pitch, 0.25, 0.5), 0, 0.8)
    .add(wood(pitch * 2), 0, 0.25)
    .add(swish(3200, 1200, 0.26), 0.04, 0.6)
    .loud(SOFT)
const boom = (pitch: number, seconds: number) =>
  new Track(seconds).add(drum(pitch), 0, 1).add(swish(900, 120, seconds * 0.9), 0, 0.9)
const volley = (track: Track, sound: Float32Array, times: readonly number[], volume: number) =>
  times.reduce((sum, at) => sum.add(sound, at, volume), track)

/** The first number of each sound. The normal attacks of spear and bow have three, one for each stroke. */
export const FIGHTSOUND = {
  spear: 3001,
  spearSkill: 3004,
  spearBig: 3005,
  cannon: 3011,
  cannonSkill: 3014,
  cannonBig: 3015,
  bow: 3021,
  bowSkill: 3024,
  bowBig: 3025,
} as const

/** Sounds of the own role's fights, by number. */
export const fights: Record<number, () => Track> = {
  [FIGHTSOUND.spear]: () => stab(900, 3000, 95),
  [FIGHTSOUND.spear + 1]: () => stab(1100, 3600, 105),
  [FIGHTSOUND.spear + 2]: () => stab(700, 2400, 75),
  [FIGHTSOUND.spearSkill]: () =>
    new Track(0.8)
      .add(swish(600, 4200, 0.4), 0, 1)
      .add(bell(1480, 0.6), 0.22, 0.16)
      .add(drum(70), 0.24, 0.6)
      .echo(0.3)
      .loud(CLEAR),
  [FIGHTSOUND.spearBig]: () =>
    volley(new Track(2), drum(52), [0.5, 0.68, 0.95], 1)
      .add(swish(300, 3600, 0.6), 0, 0.9)
      .add(swish(2400, 140, 1.2), 0.5, 1.2)
      .add(gong(92, 1.5), 0.5, 0.3)
      .echo(0.5)
      .loud(MIGHTY),
  [FIGHTSOUND.cannon]: () => boom(72, 0.42).loud(SOFT),
  [FIGHTSOUND.cannonSkill]: () => boom(56, 0.8).add(wood(240), 0, 0.3).echo(0.35).loud(CLEAR),
  [FIGHTSOUND.cannonBig]: () =>
    volley(boom(48, 2), swish(1100, 110, 0.6), [0.22, 0.45, 0.62, 0.9], 0.9)
      .add(drum(44), 0.45, 1)
      .add(drum(50), 0.9, 0.9)
      .echo(0.5)
      .loud(MIGHTY),
  [FIGHTSOUND.bow]: () => shot(196),
  [FIGHTSOUND.bow + 1]: () => shot(220),
  [FIGHTSOUND.bow + 2]: () => shot(165),
  [FIGHTSOUND.bowSkill]: () =>
    volley(new Track(0.8), swish(3400, 1000, 0.3), [0.03, 0.1, 0.17], 0.7)
      .add(pluck(147, 0.5, 0.4), 0, 0.8)
      .echo(0.3)
      .loud(CLEAR),
  [FIGHTSOUND.bowBig]: () =>
    [880, 1175, 1319, 1760]
      .reduce((track, pitch, i) => track.add(bell(pitch, 1), 0.1 + i * 0.09, 0.2), new Track(2))
      .add(swish(500, 4800, 0.7), 0, 0.9)
      .add(swish(3600, 300, 1), 0.65, 1.1)
      .add(drum(60), 0.75, 0.8)
      .echo(0.5)
      .loud(MIGHTY),
}
