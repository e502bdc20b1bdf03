import type { PlayerBrief } from '../../data/friend/PlayerBrief'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { NxTileList } from '../../ui/scroll/NxTileList'
import { lv } from '../../ui/text/lv'
import { showNameInRow } from '../../ui/text/showNameInRow'
import type { friendAddListItem } from './FriendAddListPanel.layout'

const NAME = { ranked: 193, plain: 122, right: 314 }
const COLUMNS = 2
const GAP = 7

/** The buttons for a player: send a request, or answer one. */
type Act = { ask: () => void } | { answer: (accept: boolean) => void }

/** A player who may become a friend. */
export class FriendAddListItem extends NxNode<typeof friendAddListItem> {
  constructor({ name, level, career, careerLv, touxian, fightValue }: PlayerBrief, act: Act) {
    super('friendAddListItem.ExportJson')
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLv))
    this.getChildByName('levelLevel').setString(lv(level))
    showNameInRow(name, touxian, this.getChildByName('touxianImg'), this.getChildByName('nameLabel'), NAME)
    this.getChildByName('fightLabel').setString(`战力：${fightValue}`)
    this.addListeners(act)
  }

  private addListeners(act: Act) {
    const isApplicant = 'answer' in act
    this.getChildByName('agreeBtn').setVisible(isApplicant)
    this.getChildByName('refuseBtn').setVisible(isApplicant)
    this.getChildByName('addFriendBtn').setVisible(!isApplicant)
    this.getChildByName('hasApplyLabel').setVisible(false)
    if (isApplicant) {
      onPress(this.getChildByName('agreeBtn'), () => act.answer(true))
      onPress(this.getChildByName('refuseBtn'), () => act.answer(false))
    } else onPress(this.getChildByName('addFriendBtn'), act.ask)
  }

  showApplyLabel(applied: boolean) {
    this.getChildByName('hasApplyLabel').setVisible(applied)
    this.getChildByName('addFriendBtn').setVisible(!applied)
  }
}

/** Lists players from the top, two in a row. */
export function showPlayers<T extends PlayerBrief>(
  list: NxTileList,
  players: readonly T[],
  newItem: (player: T) => FriendAddListItem,
) {
  list.clearItems()
  const cells = list.setCallbacks(
    (index) => players[index] && newItem(players[index]),
    (index) => index,
    list,
  )
  cells.setFormat(COLUMNS, players.length, { width: 400, height: 108 }, GAP, 0, true)
  return cells
}
