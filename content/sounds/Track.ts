export const RATE = 32_000

/** A recording to which sounds are added. */
export class Track {
  readonly samples: Float32Array
  private peak = 0.8
  constructor(seconds: number) {
    this.samples = new Float32Array(Math.ceil(seconds * RATE))
  }

  /** Adds a sound. Anything after the end of the track is cut off. */
  add(sound: Float32Array, at = 0, volume = 1) {
    const start = Math.round(at * RATE)
    const end = Math.min(sound.length, this.samples.length - start)
    for (let i = 0; i < end; i++) this.samples[start + i] = (this.samples[start + i] ?? 0) + (sound[i] ?? 0) * volume
    return this
  }

  /** Adds the echo of a room, which gets duller and quieter. */
  echo(amount: number) {
    const { samples } = this
    const dry = samples.slice()
    for (const delay of [0.0297, 0.0371, 0.0411, 0.0437]) {
      const line = new Float32Array(Math.round(delay * RATE))
      let dull = 0
      for (let i = 0, k = 0; i < samples.length; i++, k = (k + 1) % line.length) {
        const sample = line[k] ?? 0
        dull = sample * 0.6 + dull * 0.4
        line[k] = (dry[i] ?? 0) + dull * 0.78
        samples[i] = (samples[i] ?? 0) + sample * amount * 0.25
      }
    }
    return this
  }

  /** Sets the volume of the loudest moment. 1 is the maximum. */
  loud(peak: number) {
    this.peak = peak
    return this
  }
  /** Adjusts the volume, and fades both ends so that they do not click. Returns the samples. */
  finish() {
    const { samples, peak } = this
    const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6)
    // Sounds begin with a blow, which a slow start would take away.
    const [start, end] = [0.001 * RATE, 0.01 * RATE]
    samples.forEach((sample, i) => {
      samples[i] = ((sample * peak) / loudest) * Math.min(1, i / start, (samples.length - 1 - i) / end)
    })
    return samples
  }
}
