import { Visit } from './Visit'

const BEST = 3

/** A floor of the tower of manuals. Whoever is fast goes on to the next one. */
export class FloorVisit extends Visit {
  protected override readonly monsters = 5

  get nextFloor() {
    const { missions } = this.copy
    return this.isWon && this.stars === BEST ? missions[missions.indexOf(this.mission) + 1] : undefined
  }
  /** Once for the whole climb. */
  protected override get chivalry() {
    return this.mission === this.copy.missions[0] ? super.chivalry : 0
  }
  protected override getValues() {
    return { value2: this.stars }
  }
}
