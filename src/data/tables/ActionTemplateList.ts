import { ActionTemplateInfo } from './ActionTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class ActionTemplateList extends KeyedTemplateList<typeof ActionTemplateInfo> {
  // What figures do; each figure says which record shows it

  readonly stand = 0
  readonly walk = 1
  readonly attack1 = 2
  readonly die = 4
  readonly attack2 = 5
  /** Both for the mount and for its rider. */
  readonly horseStand = 6
  readonly horseWalk = 7
  readonly attack3 = 8
  readonly skillAttack1 = 9
  readonly skillAttack2 = 10
  readonly skillAttack3 = 11
  readonly skillAttack4 = 12
  /** The attack of other players. */
  readonly attackAll = 13
  readonly jump = 14
  readonly jumpHorseOn = 15
  readonly jumpHorseOff = 16
  readonly swimWalk = 17
  readonly swimStand = 18
  /** While walking on. */
  readonly attackAllNotStop = 19

  /** Also of NPCs. */
  readonly monsterStand = 30
  readonly monsterWalk = 31
  readonly monsterAttack = 32
  readonly monsterHurt = 33
  readonly monsterDead = 34
  readonly monsterJump = 35

  readonly petStand = 50
  readonly petWalk = 51
  readonly petAttackStand = 52
  readonly petAttackWalk = 53
  readonly petAttack = 54
  readonly petBehit = 55
  readonly petDead = 56
  readonly petJump = 57

  /** The strokes of the usual attack. */
  readonly defaultPlayerAttacks: readonly number[] = [this.attack1, this.attack2, this.attack3]

  constructor() {
    super(ActionTemplateInfo, ({ id }) => id)
  }

  /** One without pictures cannot be played and counts as missing. */
  getActionTemplate(id: number) {
    const action = this.records.get(id)
    return action?.frameCount ? action : undefined
  }
}
