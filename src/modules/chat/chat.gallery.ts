import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { ItemInfo } from '../../data/items/ItemInfo'
import { RoleBaseData } from '../../data/player/RoleBaseData'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { ChatBagPanel } from './ChatBagPanel'
import { ChatPanel } from './ChatPanel'

const SPEAR = 1040510
const { CLUB_QUESTION } = TIMINGACTIVITYTPYE
const { world, club, team, system, organizeTeam } = CHANNELTYPE
const long = '江湖路远，且行且珍惜。今晚八点，帮派驻地不见不散，记得带上酒和剑。'

function says(channel: number, roleId: number, message: string, values: Partial<ChatRecord> = {}) {
  const roleName = roleId === 1 ? '慕白' : '独孤求败天下'
  const known = { roleId, roleName, level: 58 + roleId, career: (roleId % 3) + 1, careerLevel: 0, vipLevel: roleId * 3 }
  gameData.chatInfo.addChatRecord(
    new ChatRecord({ sender: Object.assign(new RoleBaseData(), known), channel, message, ...values }),
  )
}

const page = (name: string, channel: number, prepare = () => {}) =>
  specimen('ChatPanel', name, () => {
    becomePlayer({ roleId: 1, roleName: '慕白', clubId: 0 })
    prepare()
    const panel = new ChatPanel(channel)
    panel.show()
    return panel
  })

page('world', world, () => {
  const spear = ItemInfo.of(SPEAR, { bagType: BAGTYPE.main })
  says(world, 2, '今晚剑冢见')
  says(world, 3, `看看我的[${spear.template?.name}]#aa#ac`, { itemList: [spear] })
  says(world, 1, long)
  says(world, 4, '来了来了')
  says(world, 1, '好#af')
})
page('guild, full of lines', club, () => {
  becomePlayer({ roleId: 1, clubId: 5 })
  for (let i = 0; i < 12; i++) says(club, (i % 4) + 1, i % 3 ? '来了来了' : long, { clubJob: i % 5 })
})
page('quiz', club, () => {
  const { activityIconInfo, clubInfo, serverTime } = gameData
  becomePlayer({ roleId: 1, clubId: 5 })
  const now = serverTime.getSecondsOfDay()
  activityIconInfo.timedIcons.set(CLUB_QUESTION, { type: CLUB_QUESTION, state: 1, startTime: now, endTime: now + 600 })
  Object.assign(clubInfo, { questionId: 17, questionCount: 10, clubAddTotalExp: 99_999_999, clubAddTotalBanggong: 90 })
  for (let i = 0; i < 9; i++) {
    says(club, (i % 4) + 1, i % 3 ? '炼丹方士' : long, { clubJob: i % 5 })
    if (i % 3 === 2) clubInfo.clubQuestionReturn('独孤求败天下')
  }
})
page('no team', team)
page('system', system, () => {
  for (let i = 0; i < 5; i++) {
    const message = '[0xff7200]青衫客[-]在九层妖塔中击败了赤焰魔君，获得珍稀宝箱，众人皆惊。'
    gameData.chatInfo.addChatRecord(new ChatRecord({ channel: system, message }))
  }
})
page('teams wanted', organizeTeam)

specimen('ChatBagPanel', 'some items', () => {
  becomePlayer()
  give(SPEAR, { bagType: BAGTYPE.worn })
  for (const id of [200_201, 240_101, 100_101, 270_003, 180_001]) give(id, { count: 12 })
  const panel = new ChatBagPanel()
  panel.show()
  return panel
})
