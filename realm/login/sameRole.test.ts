import { expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { fieldsOf } from '../../test/unit/stateOf'
import { keepConnected } from '../testing/keepConnected'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

/** Values that may differ after a reconnect, with the reason. */
const free: Readonly<Record<string, string>> = {
  'connectTime.': 'tells when the role entered',
  'connectDeviceTime.': 'tells when the role entered',
  'selfPlayerInfo.idleSince': 'counts from the entry',
  'selfPlayerInfo.selfScenePos': 'somebody else may stand there by now',
  'selfPlayerInfo.figureStyle': 'leads back to the own player',
  'chatInfo.itemList': 'everybody is welcomed again',
  'vipInfo.vipValidTime': 'counts from the answer',
  'vipInfo.timedRewardTime': 'waits while the player is away',
  'manArenaInfo.coolTimeStamp': 'counts from the answer',
  'manArenaInfo.rankLst': 'opponents are drawn anew',
  'welfareInfo.freePrayerAt': 'counts from the answer',
  'openActivityInfo.openCloudBuyInfo': 'others go on buying',
}
/** Seconds until all red dots are counted. */
const SETTLED = 12

it('after a lost connection, the client has the same data as before', async () => {
  const host = await TestRealm.open({ isGrown: true, day: 4 })
  const player = await WholeClient.inGame(host, '林小雨')
  const { roleId } = host.newestRole
  const arrive = await keepConnected(player, host)
  const other = await WholeClient.inGame(host, '慕容白')
  other.act(() => {
    const { commonMessageSender, selfDataMessageSender, teamMessageSender } = app
    const target = { channel: CHANNELTYPE.privateChat, targetId: roleId, targetName: '' }
    commonMessageSender.sendChatMessage('在吗？', target)
    selfDataMessageSender.sendAddFriend(1, '林小雨')
    teamMessageSender.sendCreateTeam(0, 0)
    teamMessageSender.sendTeamInvite(1, '林小雨')
  })
  await other.settled()

  const look = async () => {
    for (let second = 0; second < SETTLED; second++) await player.skip(1)
    return player.act(() => {
      const nodes = app.layerManager.hudIconContainer.children.filter(({ visible }) => visible)
      return {
        fields: fieldsOf(gameData),
        icons: nodes.map(({ x, y, width, height }) => [x, y, width, height].join()).sort(),
        dots: [...(app.mainPopTester?.popCoutDic ?? [])].filter(([, count]) => count).sort(([a], [b]) => a - b),
      }
    })
  }
  const before = await look()
  expect(player.act(() => [gameData.chatInfo.getTotalUnreadCount(), gameData.friendInfo.applyList.length])).toEqual([
    1, 1,
  ])
  player.disconnect()
  await arrive()
  const after = await look()
  expect([after.icons, after.dots]).toEqual([before.icons, before.dots])
  const changed = [...before.fields].filter(([name, value]) => !(name in free) && after.fields.get(name) !== value)
  expect(changed.map(([name]) => name)).toEqual([])
})
