import { short } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** Expansion packs, which are downloaded after the installation, and the player level that requires them. */
export class KuoZhanTemplateInfo extends record({
  level: short,
  endLevel: short,
  mapNumbers: ints,
  figureNumbers: ints,
}) {
  /** The index of its last map pack and of its last figure pack in the list of all packs. */
  mEndIndex = -1
  fEndIndex = -1

  get mapPkgs() {
    return this.mapNumbers.map((number) => `map${number}`)
  }
  get figurePkgs() {
    return this.figureNumbers.map((number) => `figure${number}`)
  }
}
