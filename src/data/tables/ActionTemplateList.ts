import { ActionTemplateInfo } from './ActionTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class ActionTemplateList extends KeyedTemplateList<typeof ActionTemplateInfo> {
  // Types of actions. Each figure maps them to its own animations.

  readonly stand = 0
  readonly walk = 1
  readonly attack1 = 2
  readonly die = 4
  readonly attack2 = 5
  /** For the mount and for its rider. */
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
  /** The attack of other players while they keep walking. */
  readonly attackAllNotStop = 19

  /** Also used for NPCs. */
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

  /** The actions of the normal attack. */
  readonly defaultPlayerAttacks: readonly number[] = [this.attack1, this.attack2, this.attack3]

  constructor() {
    super(ActionTemplateInfo, ({ id }) => id)
  }

  /** Returns `undefined` for unknown actions and for actions without pictures, which cannot be played. */
  getActionTemplate(id: number) {
    const action = this.records.get(id)
    return action?.frameCount ? action : undefined
  }
}
