import { short } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** Packs that are downloaded after the installation, and the player level from which they must be there. */
export class KuoZhanTemplateInfo extends record({
  level: short,
  endLevel: short,
  mapNumbers: ints,
  figureNumbers: ints,
}) {
  /** Where its packs end among all: those of maps, then those of figures. */
  mEndIndex = -1
  fEndIndex = -1

  get mapPkgs() {
    return this.mapNumbers.map((number) => `map${number}`)
  }
  get figurePkgs() {
    return this.figureNumbers.map((number) => `figure${number}`)
  }
}
