import { app, gameData } from '../../core/app'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { RoleBaseData } from '../../data/player/RoleBaseData'
import { row } from '../../data/tables/templateFile'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { openPage } from '../../gallery/openPage'
import { FriendApplyAnswer, FriendListAnswer, FriendRecommendAnswer } from '../../net/friend/friendMessages'
import { FriendAddListPanel } from './FriendAddListPanel'
import { FriendTabPanel } from './FriendTabPanel'

const OWN = 1
const names = ['顾长风', '欧阳惊鸿客', '沈青梧', '叶孤鸿', '独孤求败天下', '江上渔翁', '铁算盘', '小楼听雨']

/** Creates a player. Every third one has a rank title, every fourth one is offline. */
const person = (i: number) => ({
  roleId: OWN + 1 + i,
  name: names[i % names.length] ?? '',
  level: 385 - 9 * (i % 40),
  touxian: i % 3 ? 0 : 18 - (i % 17),
  career: 1 + (i % 3),
  careerLv: i % 6,
  serverId: 1,
  fightValue: i ? 1_286_400 - 83_750 * (i % 15) : 2_000_000_000,
})
const people = (count: number, from = 0) =>
  Array.from({ length: count }, (_, i) => row(FriendItemInfo, { ...person(from + i), online: i % 4 !== 3 }))

function know(...lists: ReturnType<typeof people>[]) {
  becomePlayer({ roleId: OWN, roleName: '慕白' })
  gameData.friendInfo.updateFriendList(arrived(FriendListAnswer, { lists }).lists)
}
function say(partner: number, message: string, isOwn = false) {
  const { roleId, name: roleName, level, career } = person(partner)
  const sender = Object.assign(new RoleBaseData(), { roleId, roleName, level, career, careerLevel: 0 })
  const line = { channel: CHANNELTYPE.privateChat, message }
  const { chatInfo } = gameData
  if (isOwn) chatInfo.addChatRecord(ChatRecord.own({ ...line, targetId: roleId }))
  else chatInfo.addChatRecord(new ChatRecord({ ...line, sender, targetId: OWN }))
}
const open = () => openPage(FriendTabPanel, MODULETYPE.shejiao, PANELTABTYPE.friend)

specimen('FriendTabPanel', 'talk', () => {
  know(people(3), people(5), [], [])
  say(0, '今晚剑冢见？#aa')
  say(0, '来', true)
  say(0, '江湖路远，且行且珍惜。今晚八点，帮派驻地不见不散，记得带上酒和剑。')
  say(1, '在吗')
  say(2, '在吗')
  open()
})
specimen('FriendTabPanel', 'hundreds of friends', () => {
  know(people(20), people(300), people(20), people(4, 300))
  for (let i = 0; i < 40; i++) say(160, `第${i}句`, i % 2 === 0)
  open()
  gameData.friendInfo.announce(gameData.eventTypes.common_friendSelect, person(160).roleId)
})
specimen('FriendTabPanel', 'nobody', () => {
  know([], [], [], [])
  open()
})

const recommend = (count: number) => {
  know([], [], [], [])
  const players = Array.from({ length: count }, (_, i) => person(i))
  gameData.friendInfo.updateTuiJianList(arrived(FriendRecommendAnswer, { players }).players)
  return gameData.friendInfo.recommendList
}
specimen('FriendAddListPanel', 'recommended', () => {
  for (const player of recommend(6).slice(0, 2)) player.applied = true
  new FriendAddListPanel().show()
})
specimen('FriendAddListPanel', 'nobody', () => {
  recommend(0)
  new FriendAddListPanel().show()
})

for (const [name, count] of [
  ['many', 31],
  ['nobody', 0],
] as const) {
  specimen('FriendApplyListPanel', name, () => {
    know([], [], [], [])
    for (let i = 0; i < count; i++) {
      gameData.friendInfo.addApplyInfo(arrived(FriendApplyAnswer, row(FriendApplyAnswer, person(i))))
    }
    app.panelManager.showPanel('FriendApplyListPanel')
  })
}
