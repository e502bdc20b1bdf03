import {
  PavilionAwardsAnswer,
  PavilionMasterAnswer,
  PavilionSelfAnswer,
  PavilionSwordsAnswer,
  PavilionVisitAnswer,
} from '../../src/net/war/warMessages'
import { WarVisit } from '../copy/WarVisit'
import { gainExp } from '../player/experience'
import { pavilionOf, rankLayer } from './pavilionOf'

const EXP_PER_LEVEL = 200
/** For each fight. */
const BRAVERY = 20

/** The sword pavilion: every fight brings a sword, and bravery for the layers above. */
export class PavilionVisit extends WarVisit {
  protected override readonly monsters = 60

  override kill() {
    const standing = pavilionOf(this.role)
    const exp = this.role.level * EXP_PER_LEVEL
    const player = this.role.player
    if (player) gainExp(player, exp)
    standing.exp += exp
    standing.bravery += BRAVERY
    standing.swords++
    super.kill()
  }
  override tellMore() {
    const { layer, exp, bravery, swords, claimed } = pavilionOf(this.role)
    const [master] = layer ? rankLayer(this.role.realm, layer) : []
    this.send(PavilionVisitAnswer, { layer, exp })
    this.send(PavilionSelfAnswer, { bravery, swords })
    this.send(PavilionSwordsAnswer, { swords: new Map([[this.role.roleId, swords]]) })
    this.send(PavilionMasterAnswer, { name: master?.roleName ?? '', swords: master ? pavilionOf(master).swords : 0 })
    this.send(PavilionAwardsAnswer, { claimed })
  }

  /** Nobody wins here; whoever leaves sees who is best on the layer, and leaves the swords behind. */
  protected override reward() {
    const standing = pavilionOf(this.role)
    const { layer } = standing
    Object.assign(standing, { layer: 0, swords: 0, exp: 0 })
    return { value1: layer }
  }
}
