import { MOST_STARS, TRIAL_SHARES } from '../../src/data/copy/copyRules'
import type { Role } from '../Role'
import { DungeonVisit, STAR_TIME } from './DungeonVisit'
import type { Guest } from './Visit'

const DISCIPLE = 210005
const EXP_PER_LEVEL = 5000
/** Returns the experience for a victory. */
export const expOfTrial = ({ level }: Role) => level * EXP_PER_LEVEL
/** The villains of each stage. */
const villains = [[210011], [210012], [210013], [210014], [210015], [210016, 210017]]

/** Three waves of disciples. The villain comes with the last one. */
export class TrialVisit extends DungeonVisit {
  override readonly waves = 3
  override readonly monsters = 4
  protected override readonly expPerLevel = EXP_PER_LEVEL
  /** One more minute after the last star is lost. */
  protected override readonly wholeTime = this.delay + 4 * STAR_TIME

  override get monsterId() {
    return this.villainIds[0] ?? DISCIPLE
  }
  override get waveIds() {
    const { villainIds } = this
    return [...villainIds, ...Array<number>(this.monsters - villainIds.length).fill(DISCIPLE)]
  }
  private get villainIds() {
    const stage = this.copy.missions.indexOf(this.mission)
    return this.wave < this.waves ? [] : (villains[stage] ?? [])
  }
  /** Each lost star makes them fewer. */
  protected override awardsFor(guest: Guest) {
    const share = (TRIAL_SHARES[MOST_STARS - this.stars] ?? 0) / 100
    return super.awardsFor(guest).map(({ templateId, count }) => ({ templateId, count: Math.round(count * share) }))
  }
  protected override getValues(role: Role, guest: Guest) {
    return { value2: this.expFor(role, guest), value3: this.stars }
  }
}
