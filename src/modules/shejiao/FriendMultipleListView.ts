import { gameData } from '../../core/app'
import { FriendGroup } from '../../data/friend/FriendGroup'
import type { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import type { Size } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { NxTileList } from '../../ui/scroll/NxTileList'
import { FriendListItem } from './FriendListItem'
import { FriendMultipleListItem } from './FriendMultipleListItem'

const ROW = { x: 9, width: 301, height: 107 }
const NONE = -1

/** Groups of players. One at a time is unfolded and moves the others down. */
export class FriendMultipleListView extends NxNode {
  private readonly headers = gameData.friendInfo.friendLists.map((_, group) => this.newHeader(group))
  private readonly rowView = this.addChild(new NxTileList())
  private readonly rows = new RowList(
    this.rowView,
    (player: FriendItemInfo) => new FriendListItem(player, this.group),
    (player) => this.setSubSelect(player),
  )
  /** The open group, or the last open one. */
  group = NONE
  private isFolded = true

  constructor(
    { width, height }: Size,
    private readonly onSelect: (player: FriendItemInfo) => void,
  ) {
    super()
    this.setContentSize(width, height)
    this.updateLayout()
  }

  private newHeader(group: number) {
    const header = this.addChild(new FriendMultipleListItem(group))
    onPress(header.getChildByName('bgImg'), () => {
      if (group === this.group && !this.isFolded) this.fold()
      else this.setSelect(group)
    })
    return header
  }

  /** Opens a group and selects a player, by default the first one. */
  setSelect(group: number, player = gameData.friendInfo.friendLists[group]?.[0]) {
    const players = gameData.friendInfo.friendLists[group] ?? []
    this.group = group
    this.isFolded = false
    this.updateLayout(players.length * ROW.height)
    this.rows.show(players)
    if (!player) return
    this.setSubSelect(player)
    this.rowView.scrollToPercent((100 * players.indexOf(player)) / Math.max(1, players.length - 1))
  }
  /**
   * Updates the lists without scrolling. Returns false if another group has to open, because the selected player is no
   * longer in this one. The black list stays open in any case.
   */
  refresh(isPartner: (player: FriendItemInfo) => boolean) {
    const players = gameData.friendInfo.friendLists[this.group] ?? []
    const chosenId = this.rows.chosen?.roleId
    const chosen = players.find(isPartner) ?? players.find(({ roleId }) => roleId === chosenId)
    if (!chosen && this.group !== FriendGroup.blocked) return false
    if (!this.isFolded) {
      this.updateLayout(players.length * ROW.height)
      this.rows.show(players, false)
    }
    if (chosen) this.setSubSelect(chosen)
    return true
  }
  private fold() {
    this.isFolded = true
    this.updateLayout()
    this.rows.show([])
  }
  private setSubSelect(player: FriendItemInfo) {
    if (player === this.rows.chosen) return
    this.rows.choose(player)
    this.onSelect(player)
  }

  /** The rows get the space that the headings leave, and scroll if it is too small. */
  private updateLayout(wanted = 0) {
    const { headers, rowView, group, isFolded } = this
    const headerHeight = headers[0]?.height ?? 0
    const room = Math.min(wanted, this.height - headers.length * headerHeight)
    for (const [i, header] of headers.entries()) {
      header.setFolded(isFolded || i !== group)
      header.setPositionY(this.height - (i + 1) * headerHeight - (i > group ? room : 0))
    }
    rowView.setVisible(room > 0)
    rowView.setViewSize({ width: ROW.width, height: room })
    rowView.setPosition(ROW.x, this.height - (group + 1) * headerHeight - room)
  }
}
