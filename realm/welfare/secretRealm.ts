import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  FREE_THROWS,
  RESET_PRICE,
  RESETS_A_DAY,
  Square,
  THROW_PRICE,
  TO_THE_END,
} from '../../src/data/welfare/boardRules'
import { BoardAnswer, BoardResetRequest, BoardThrowRequest } from '../../src/net/welfare/welfareMessages'
import { keepForToday, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'

const FACES = 6
/** The scrolls on a square. */
const SCROLLS = 10

const FIRST_STATE = { grid: 1, diceNums: 0, diceValue: 1 }
const boardOf = keepForToday(() => ({ ...FIRST_STATE, restNums: 0 }))

/** A board game. Players collect what lies on the squares that they pass. */
export function secretRealm(realm: Realm) {
  const squares = realm.templates.miJingTemplateList.itemList
  const end = squares.length
  const goods = squares.flatMap(({ type, values: [[templateId = 0, count = 0] = []] }, i) =>
    type === Square.onward ? [] : [{ grid: i + 1, templateId, count: type === Square.items ? count : SCROLLS }],
  )

  const send = (player: Player) => player.send(BoardAnswer, { ...boardOf(player.role), goods })
  sendEveryDay(realm, send)

  realm.on(BoardThrowRequest, (player) => {
    const board = boardOf(player.role)
    if (board.grid >= end || (board.diceNums >= FREE_THROWS && !pay(player, MONEYTYPE.yb, THROW_PRICE))) return
    const from = board.grid
    board.diceNums++
    board.diceValue = 1 + Math.floor(realm.random() * FACES)
    board.grid = Math.min(end, follow(from + board.diceValue))
    reward(
      player,
      goods.filter(({ grid }) => from < grid && grid <= board.grid),
    )
    send(player)
  })
  /** Follows the squares that lead onward and returns the final one. */
  function follow(grid: number): number {
    const square = squares[grid - 1]
    if (square?.type !== Square.onward) return grid
    const [, length = 0] = square.values[0] ?? []
    return length === TO_THE_END ? end : follow(grid + length)
  }

  realm.on(BoardResetRequest, (player) => {
    const board = boardOf(player.role)
    if (board.grid < end || board.restNums >= RESETS_A_DAY || !pay(player, MONEYTYPE.yb, RESET_PRICE)) return
    Object.assign(board, FIRST_STATE)
    board.restNums++
    send(player)
  })
}
