import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { WarComplateInfo } from '../../src/data/war/WarComplateInfo'
import { WarCompleteAnswer } from '../../src/net/war/warMessages'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { showResult } from '../player/showResult'
import { earn } from '../purse'
import type { Role } from '../Role'

const EXP_PER_LEVEL = 2000
const CHIVALRY = 20

/** Returns the reward for a victory. */
export const victoryOf = ({ level }: Role) => ({ exp: level * EXP_PER_LEVEL, chivalry: CHIVALRY })

/** Pays the reward for a victory and returns it. */
export function payVictory(player: Player) {
  const gains = victoryOf(player.role)
  gainExp(player, gains.exp)
  earn(player, MONEYTYPE.xyValue, gains.chivalry)
  return gains
}

/** Shows the result. The meaning of the values depends on the battle. */
export function sendResult(player: Player, warId: number, isWin: boolean, values: Partial<WarComplateInfo>) {
  showResult(player, WarCompleteAnswer, { result: new WarComplateInfo({ ...nothing, warId, isWin, ...values }) })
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
