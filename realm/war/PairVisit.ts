import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { PairFightingMateAnswer, PairHoldingAnswer, PairTimeAnswer } from '../../src/net/war/warMessages'
import { WarVisit } from '../copy/WarVisit'
import type { Role } from '../Role'
import { placeOf } from '../team/placeOf'

const SECONDS = 60
const SCORE = 100
/** Pairs on the field, each a side. */
const SIDES = [1, 2, 3]

/** A battle of two against two, over a place that changes hands. */
export class PairVisit extends WarVisit {
  protected override readonly monsters = 20

  constructor(
    role: Role,
    copy: CopyTemplateInfo,
    mission: CopyMissionTemplateInfo,
    private readonly mate: Role,
  ) {
    super(role, copy, mission)
  }

  override tellMore() {
    const { roleId, roleName: name } = this.mate
    const side = SIDES[this.kills % SIDES.length] ?? 0
    const { x, y } = placeOf(this.mate)
    const scores = SIDES.map((one) => [one, SCORE * Math.ceil((this.kills + 1 - one) / SIDES.length)] as const)
    this.send(PairFightingMateAnswer, { roleId, name })
    this.send(PairTimeAnswer, { left: Math.max(0, SECONDS - this.age) })
    this.send(PairHoldingAnswer, { holding: { side, holder: { roleId, name, x, y } }, scores: new Map(scores) })
  }
}
