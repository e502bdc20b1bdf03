import { gameData } from '../core/app'
import { ChatRecord } from '../data/chat/ChatRecord'
import { RoleBaseData } from '../data/player/RoleBaseData'
import { CHANNELTYPE } from '../data/types/ChannelType'
import { becomePlayer } from '../gallery/becomePlayer'
import { specimen } from '../gallery/gallery'
import { SceneChatView } from './SceneChatView'

const { world, club, team, system } = CHANNELTYPE

function show(lines: readonly [channel: number, roleName: string, message: string, vipLevel?: number][]) {
  becomePlayer({ clubId: 1 })
  gameData.teamInfo.teamId = 1
  gameData.chatInfo.clubNoReadCount = 1
  const view = new SceneChatView()
  for (const [channel, roleName, message, vipLevel = 0] of lines) {
    const sender = Object.assign(new RoleBaseData(), { roleId: roleName ? 2 : 0, roleName, vipLevel })
    view.addChatItem(new ChatRecord({ sender, channel, message, clubJob: 3 }))
  }
  view.setContentSize(317, 110)
  return view
}

specimen('SceneChatView', 'four lines', () =>
  show([
    [system, '', '[0xffa040]青衫客[-]击败了首领[0xff6060]骨龙[-]！'],
    [world, '云中鹤', '今晚剑冢见', 6],
    [club, '小酒', '高价收寒铁矿'],
    [team, '青衫客', '来了来了'],
  ]),
)
specimen('SceneChatView', 'long lines', () =>
  show([
    [world, '独孤求败天下无敌', '江湖路远，且行且珍惜。今晚八点，帮派驻地不见不散，记得带上酒和剑。', 12],
    [team, '青衫客', '来了来了'],
    [club, '独孤求败天下无敌', '江湖路远，且行且珍惜。今晚八点，帮派驻地不见不散，记得带上酒和剑。'],
  ]),
)
