import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { WarComplateInfo } from '../../src/data/war/WarComplateInfo'
import { WarCompleteAnswer } from '../../src/net/war/warMessages'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
import { Visit } from './Visit'

const SCORE = 100
const EXP_PER_LEVEL = 2000
const CHIVALRY = 20

/** A battle against other players, whom nobody sees. */
export class WarVisit extends Visit {
  protected override readonly monsters: number = 5

  protected override win(player: Player) {
    this.tellResult(player, true)
  }
  protected override lose(player: Player) {
    this.tellResult(player, false)
  }
  private tellResult(player: Player, isWin: boolean) {
    const values = this.reward(player, isWin)
    player.send(WarCompleteAnswer, {
      result: new WarComplateInfo({ ...nothing, warId: this.copy.id, isWin, ...values }),
    })
  }
  /** Returns what the result says about it. */
  protected reward(player: Player, isWin: boolean): Partial<WarComplateInfo> {
    if (!isWin) return {}
    const exp = this.role.level * EXP_PER_LEVEL
    gainExp(player, exp)
    earn(player, MONEYTYPE.xyValue, CHIVALRY)
    return { value1: SCORE, value2: exp, value3: CHIVALRY, value4: 1 }
  }
}

const nothing = {
  value1: 0,
  value2: 0,
  value3: 0,
  value4: 0,
  value5: 0,
  value6: 0,
  value7: 0,
  value8: 0,
  value9: 0,
  otherName: '',
  text2: '',
  items: [],
}
