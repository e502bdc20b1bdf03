import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import type { RecommendedPlayer } from '../../data/friend/PlayerBrief'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { NxTileList } from '../../ui/scroll/NxTileList'
import { FriendAddListItem, showPlayers } from './FriendAddListItem'
import type { friendAddListPanel } from './FriendAddListPanel.layout'
import { readTyped } from './readTyped'

const MAX_LETTERS = 20
const MAX_SHOWN = 6

/** Players to ask for friendship: recommendations, or the result of a search by name. */
export class FriendAddListPanel extends BasePanel<typeof friendAddListPanel> {
  private readonly input
  private readonly refreshing = new OneRequest()
  private players: readonly RecommendedPlayer[] = []
  private items: NxTileList<FriendAddListItem> | undefined

  constructor() {
    super('friendAddListPanel.ExportJson')
    const { width, height } = this.getChildByName('labelLayer')
    this.input = this.keep(
      new InputLabelController(
        this.getChildByName('labelLayer'),
        { x: 0, y: 20, width, height },
        { maxLength: MAX_LETTERS, fontSize: 24, color: COLORTYPE.white },
      ),
    )
    this.input.bindSubmit(() => this.find())
    onPress(this.getChildByName('findBtn'), () => this.find())
    onPress(this.getChildByName('freshBtn'), () =>
      this.refreshing.send(() => app.selfDataMessageSender.sendReqFriendRecommend()),
    )
    onPress(this.getChildByName('addAllBtn'), () => {
      for (const player of this.players) this.ask(player)
    })
    const { friendInfo, eventTypes } = gameData
    this.listen(friendInfo, eventTypes.common_friendRecommendUpdate, this.updateView)
    this.listen(friendInfo, eventTypes.common_friendRefreshCount, this.updateView)
    if (!friendInfo.hastjList) app.selfDataMessageSender.sendGetRecommendFriends()
    this.updateView()
  }

  private updateView(event?: EventOf<'common_friendRecommendUpdate' | 'common_friendRefreshCount'>) {
    const { recommendList, hastjList, refreshCount, maxRefreshCount } = gameData.friendInfo
    const found = event?.data?.map((player) => ({ ...player, applied: false }))
    this.players = (found ?? recommendList).slice(0, MAX_SHOWN)
    this.items = showPlayers(this.getChildByName('listView'), this.players, (player) => this.newItem(player))
    this.getChildByName('empty').setVisible(hastjList && !this.players.length)
    if (!found) this.refreshing.answered()
    setNxBtnEnabled(this.getChildByName('freshBtn'), refreshCount < maxRefreshCount)
    this.checkAddAllBtn()
  }
  private newItem(player: RecommendedPlayer) {
    const item = new FriendAddListItem(player, { ask: () => this.askOne(player) })
    item.showApplyLabel(player.applied)
    return item
  }
  private checkAddAllBtn() {
    const canAsk = this.players.some(({ applied }) => !applied)
    setNxBtnEnabled(this.getChildByName('addAllBtn'), canAsk)
  }

  private find() {
    const name = readTyped(this.input)
    if (!name) return
    this.input.setString('')
    app.selfDataMessageSender.sendFriendFind(name, gameData.selfPlayerInfo.serverId)
  }

  private askOne(player: RecommendedPlayer) {
    const { friendInfo } = gameData
    if (friendInfo.isMyFriend(player.roleId)) say('该好友已存在')
    else if (friendInfo.getLimitLevel() > player.level) say('该玩家等级不足')
    else this.ask(player)
  }
  private ask(player: RecommendedPlayer) {
    player.applied = true
    this.items?.getItemByIndex(this.players.indexOf(player))?.showApplyLabel(true)
    this.checkAddAllBtn()
    app.selfDataMessageSender.sendAddFriend(gameData.selfPlayerInfo.serverId, player.name)
  }
}
