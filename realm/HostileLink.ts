type Harm = (frame: Uint8Array, chance: () => number) => Uint8Array[]

const cut: Harm = (frame, chance) => [frame.slice(0, Math.floor(chance() * frame.length))]
const damage: Harm = (frame, chance) => {
  const damaged = frame.slice()
  damaged[Math.floor(chance() * frame.length)] = Math.floor(chance() * 256)
  return [damaged]
}
const repeat: Harm = (frame) => [frame, frame]
const drop: Harm = () => []

/** Simulates a bad connection: some frames are cut off, damaged, repeated, lost or delayed. */
export class HostileLink {
  private late: Uint8Array | undefined

  /** `rate` is the share of frames that are harmed. */
  constructor(
    private readonly chance: () => number,
    private readonly rate = 0.05,
  ) {}

  /** Returns the frames that arrive when this one is sent. */
  pass(frame: Uint8Array): Uint8Array[] {
    const { late } = this
    this.late = undefined
    if (late) return [frame, late]
    if (this.chance() >= this.rate) return [frame]
    const harms = [cut, damage, repeat, drop, this.delay]
    return harms[Math.floor(this.chance() * harms.length)]?.(frame, this.chance) ?? [frame]
  }

  /** Holds the frame back until the next one has been sent. */
  private readonly delay: Harm = (frame) => {
    this.late = frame
    return []
  }
}

/** Returns a random number generator: from 0 up to, but not including, 1. The same seed gives the same numbers. */
export function seededChance(seed: number) {
  const prime = 2 ** 31 - 1
  let state = (Math.abs(Math.trunc(seed)) % (prime - 1)) + 1
  return () => {
    state = (state * 48271) % prime
    return state / prime
  }
}
