import { MAX_STARS, TRIAL_SHARES } from '../../src/data/copy/copyRules'
import type { Role } from '../Role'
import { DungeonVisit, STAR_TIME } from './DungeonVisit'
import type { Guest } from './Visit'

const EXP_PER_LEVEL = 5000
/** Returns the experience for a victory. */
export const expOfTrial = ({ level }: Role) => level * EXP_PER_LEVEL

/** Three waves of servants. The villains, who give the stage its name, come with the last one. */
export class TrialVisit extends DungeonVisit {
  override readonly waves = 3
  override readonly monsters = 4
  protected override readonly expPerLevel = EXP_PER_LEVEL
  /** One more minute after the last star is lost. */
  protected override readonly wholeTime = this.delay + 4 * STAR_TIME

  override get monsterId() {
    return this.waveIds[0] ?? 0
  }
  override get waveIds() {
    const idsOf = (isVillain: boolean) =>
      this.inhabitants.flatMap(({ id, name }) => ((name === this.mission.name) === isVillain ? id : []))
    const villains = this.wave < this.waves ? [] : idsOf(true)
    const [servant = 0] = idsOf(false)
    return [...villains, ...Array<number>(this.monsters - villains.length).fill(servant)]
  }
  /** Each lost star makes them fewer. */
  protected override awardsFor(guest: Guest) {
    const share = (TRIAL_SHARES[MAX_STARS - this.stars] ?? 0) / 100
    return super.awardsFor(guest).map(({ templateId, count }) => ({ templateId, count: Math.round(count * share) }))
  }
  protected override getValues(role: Role, guest: Guest) {
    return { value2: this.expFor(role, guest), value3: this.stars }
  }
}
