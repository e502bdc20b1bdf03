import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { writeVoiceLine } from '../../data/chat/voiceLine'
import { ItemInfo } from '../../data/items/ItemInfo'
import { RoleBaseData } from '../../data/player/RoleBaseData'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { NxNode } from '../display/NxNode'
import { ChatActivityItem } from './ChatActivityItem'
import { ChatItemView, ChatRow } from './ChatItemView'

const SPEAR = 1040510
const { world, club, system, privateChat } = CHANNELTYPE
const OWN = 7
const long = '江湖路远，且行且珍惜。今晚八点，帮派驻地不见不散，记得带上酒和剑。'

function says(roleId: number, message: string, values: Partial<ChatRecord> = {}) {
  const name = roleId === OWN ? '慕白' : '青衫客不思归'
  const sender = Object.assign(new RoleBaseData(), { roleId, roleName: name, level: 371 - (roleId % 2), career: 1 })
  Object.assign(sender, { careerLevel: 0, vipLevel: roleId === OWN ? 9 : 0 })
  return new ChatRecord({ sender, channel: world, message, ...values })
}
const voice = (isUploaded: boolean, text = '') => writeVoiceLine({ isUploaded, seconds: 12, file: '8_1', text })

function column(rows: readonly ChatItemView[], width: number, gap: number, frame: string) {
  const board = app.uiFactory.newNxImageView()
  board.setFrame(frame)
  board.setScale9Enabled(true)
  board.setAnchorPoint(0, 0)
  let used = 10
  const all = new NxNode()
  all.addChild(board)
  for (const row of rows) {
    row.setPosition(10, -used - row.getCurrentY())
    used += row.getHeight() + gap
    all.addChild(row)
  }
  board.setContentSize(width + 20, used + 10)
  board.setPosition(0, -used - 10)
  all.setPosition(gameData.screenWidth / 2 - width / 2, gameData.screenHeight - 20)
  app.layerManager.mainmenuUnhideContainer.addChild(all)
}
function begin() {
  becomePlayer({ roleId: OWN, roleName: '慕白' })
  return ItemInfo.of(SPEAR, { bagType: BAGTYPE.worn })
}

const lines = (spear: ItemInfo) => [
  says(8, '你好'),
  says(9, `看看我的[${spear.template?.name}]#aa`, { itemList: [spear] }),
  says(OWN, long),
  says(8, long, { channel: club, clubJob: 3 }),
  new ChatRecord({
    channel: system,
    message: '[0xff7200]青衫客[-]在九层妖塔中击败了赤焰魔君，获得珍稀宝箱，众人皆惊。',
  }),
  new ChatRecord({ channel: world, message: '发言间隔为7秒，请休息一下', textColor: 0xe62e2e, textType: 1 }),
]
specimen('ChatItemView', 'panel', () => {
  const rows = lines(begin()).map((record) => new ChatItemView(record, ChatRow.panel, 480))
  column(rows, 480, 10, 'boardNew/ui_board10.png')
})
specimen('ChatItemView', 'voices', () => {
  begin()
  const spoken = [
    says(8, voice(true)),
    says(8, voice(true, long)),
    says(OWN, voice(false, '在吗')),
    says(OWN, voice(true)),
  ]
  const rows = spoken.map((record) => new ChatItemView(record, ChatRow.panel, 480))
  column(rows, 480, 10, 'boardNew/ui_board10.png')
})
specimen('ChatItemView', 'friends', () => {
  begin()
  const talk = [says(8, '在吗', { channel: privateChat }), says(OWN, '在', { channel: privateChat })]
  const rows = talk.map((record) => new ChatItemView(record, ChatRow.friend, 600))
  column(rows, 600, 15, 'boardNew/ui_board10.png')
})
specimen('ChatItemView', 'strip', () => {
  const rows = [...lines(begin()), says(8, voice(true))].map((record) => new ChatItemView(record, ChatRow.strip, 315))
  column(rows, 315, 5, 'boardNew/ui_board58.png')
})
specimen('ChatActivityItem', 'notice', () => new ChatActivityItem('帮派答题即将开始，请各位侠士前往帮派驻地参加。'))
