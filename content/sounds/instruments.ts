import { random } from '../art/palette'
import { RATE } from './Track'

const { PI, exp, sin } = Math
const sound = (seconds: number, sample: (time: number, i: number) => number) =>
  Float32Array.from({ length: Math.round(seconds * RATE) }, (_, i) => sample(i / RATE, i))
const noise = (seed: string) => {
  const chance = random(seed)
  return () => chance() * 2 - 1
}

/** A plucked silk string. Long notes tremble. */
export function pluck(pitch: number, seconds: number, softness = 0.5) {
  const hiss = noise(`${pitch}`)
  // A wave runs around a string that has a whole number of samples. Smoothing shortens it by half a sample.
  const string = new Float32Array(Math.round(RATE / pitch + 0.5))
  let last = 0
  for (let i = 0; i < string.length; i++) {
    last += (hiss() - last) * (1 - softness * 0.8)
    string[i] = last
  }
  const halfLife = 0.35 + 90 / pitch
  const damping = 0.5 ** (1 / (pitch * halfLife))
  const wave = sound(seconds * 1.02 + 0.01, (_, i) => {
    const k = i % string.length
    const sample = string[k] ?? 0
    string[k] = (damping * (sample + (string[(k + 1) % string.length] ?? 0))) / 2
    return sample
  })
  // Plays the wave a little faster or slower to get the exact pitch.
  const speed = ((string.length - 0.5) * pitch) / RATE
  const tremble = seconds < 0.7 ? 0 : 0.00035
  return sound(seconds, (time) => {
    const at = (time * speed + tremble * Math.min(1, time * 1.5) * sin(2 * PI * 5.2 * time)) * RATE
    const before = Math.floor(at)
    const between = at % 1
    const sample = (wave[before] ?? 0) * (1 - between) + (wave[before + 1] ?? 0) * between
    return sample * Math.min(1, (seconds - time) * 12)
  })
}

/** A bamboo flute. */
export function flute(pitch: number, seconds: number) {
  const breath = noise(`flute${pitch}`)
  let phase = 0
  let air = 0
  return sound(seconds, (time) => {
    const tremble = 1 + 0.006 * Math.min(1, time * 2) * sin(2 * PI * 4.8 * time)
    phase += (2 * PI * pitch * tremble) / RATE
    air += (breath() - air) * 0.3
    const tone = sin(phase) + 0.32 * sin(2 * phase) + 0.14 * sin(3 * phase) + 0.05 * sin(4 * phase)
    return (tone * 0.6 + air * 0.1) * Math.min(1, time * 14) * Math.min(1, Math.max(0, seconds - time) * 7)
  })
}

/** Metal and wood. Each part has its own pitch, volume and decay. */
const struck = (seconds: number, parts: readonly (readonly [pitch: number, share: number, decay: number])[]) =>
  sound(seconds, (time) =>
    parts.reduce((sum, [pitch, share, decay]) => sum + share * exp(-time * decay) * sin(2 * PI * pitch * time), 0),
  )
export const gong = (pitch: number, seconds: number) =>
  struck(seconds, [
    [pitch, 1, 1.3],
    [pitch * 1.48, 0.6, 1.8],
    [pitch * 2.09, 0.5, 2.4],
    [pitch * 2.56, 0.35, 3],
    [pitch * 3.39, 0.25, 4],
    [pitch * 4.1, 0.15, 6],
  ])
export const bell = (pitch: number, seconds: number) =>
  struck(seconds, [
    [pitch, 1, 4],
    [pitch * 2.76, 0.5, 7],
    [pitch * 5.4, 0.25, 12],
  ])
export const wood = (pitch: number) =>
  struck(0.14, [
    [pitch, 1, 45],
    [pitch * 1.51, 0.5, 70],
    [pitch * 2.3, 0.2, 110],
  ])
export const drum = (pitch: number) =>
  sound(0.5, (time) => exp(-time * 9) * sin(2 * PI * pitch * (time + 0.02 * (1 - exp(-time * 30)))))

/** Something that cuts through the air, from one pitch to another. */
export function swish(from: number, to: number, seconds: number) {
  const air = noise(`swish${from}${to}`)
  let low = 0
  let band = 0
  return sound(seconds, (time) => {
    const part = time / seconds
    const reach = 2 * sin((PI * (from + (to - from) * part)) / RATE)
    low += reach * band
    band += reach * (air() - low - 0.5 * band)
    return band * sin(PI * part) ** 2
  })
}
