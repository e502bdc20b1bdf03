import { app, gameData } from '../../../core/app'
import type { EventSource } from '../../../core/Ties'
import { playerText } from '../../../data/chat/links'
import { talkGroups } from '../../../data/friend/FriendGroup'
import { COLORTYPE } from '../../../data/types/ColorType'
import { EVENTTYPE, type EventId } from '../../../data/types/EventType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'

interface QuickButton {
  picture: string
  /** Events after which it counts again. */
  updates(): readonly (readonly [source: EventSource, event: EventId])[]
  /** Returns how many things wait. The button exists while there are any. */
  count(): number
  open(): void
  /** Returns who waits, each with the message that announces the arrival. The latest is the last one. */
  arrivals?(): readonly (readonly [who: object, line: string])[]
  /** If true, a tap removes the button until something new arrives. */
  once?: boolean
}

/** The things that can wait for the player, in the order of the row. */
export const quickButtons: readonly QuickButton[] = [
  {
    picture: 'sceneIconNew/ui_hasMailIcon.png',
    updates: () => [[gameData.clubInfo, EVENTTYPE.club_inviteIfnoListUpdate]],
    count: () => gameData.clubInfo.inviteInfoList.length,
    open: showClubInvitation,
    arrivals: () => gameData.clubInfo.inviteInfoList.map((who) => [who, `${who.roleName}邀请你加入帮派`]),
  },
  {
    picture: 'sceneIconNew/ui_addFriendIcon.png',
    updates: () => [[gameData.friendInfo, EVENTTYPE.common_friendApplyUpdate]],
    count: () => gameData.friendInfo.applyList.length,
    open: () => app.eventBus.announce(EVENTTYPE.showFriendApplyListPanel),
    arrivals: () => gameData.friendInfo.applyList.map((who) => [who, `${who.name}想加你为好友`]),
  },
  {
    picture: 'sceneIconNew/ui_teamAddIcon.png',
    updates: () => [[gameData.teamInfo, EVENTTYPE.mainmenu_addTeamBtn]],
    count: () => gameData.teamInfo.inviteList.length,
    open: () => app.eventBus.announce(EVENTTYPE.showTeamInviteSelfPanel),
    arrivals: () => gameData.teamInfo.inviteList.map((who) => [who, `${who.nickName}邀请你组队`]),
  },
  {
    picture: 'sceneIconNew/ui_hasHBIcon.png',
    updates: () => [
      [gameData.clubInfo, EVENTTYPE.club_hongSceneIconRedDot],
      [gameData.selfPlayerInfo, EVENTTYPE.playerInfo_clubIdChange],
    ],
    count: countHongbao,
    open: () => app.moduleManager.openModule(MODULETYPE.club, [PANELTABTYPE.clubHongBaoView, PANELTABTYPE.clubInfo]),
    once: true,
  },
  {
    picture: 'sceneIconNew/ui_hasChatIcon.png',
    updates: () => [
      [gameData.friendInfo, EVENTTYPE.friendPrivateChatUpdate],
      [gameData.selfPlayerInfo, EVENTTYPE.playerInfo_levelUpdate],
    ],
    count: () => (PANELTABTYPE.canOpenPanelByID(PANELTABTYPE.friend) ? gameData.chatInfo.getTotalUnreadCount() : 0),
    open: showNewChat,
  },
  {
    picture: 'sceneIconNew/ui_hasMailIcon.png',
    updates: () => [[gameData.mailInfo, EVENTTYPE.mainmenu_mailRedDot]],
    count: () => gameData.mailInfo.getUnhandledMailCount(),
    open: () => app.moduleManager.openModule(MODULETYPE.shejiao, [PANELTABTYPE.mail]),
  },
]

/** Counts the packets that the own role can open or hand out, while the window does not show them. */
function countHongbao() {
  const { clubInfo, selfPlayerInfo } = gameData
  if (selfPlayerInfo.clubId <= 0 || clubInfo.isOpenHongbaoView) return 0
  const [toOpen = [], own = []] = clubInfo.clubHongBaoList
  return toOpen.length + own.length
}

/** Selects the player who has written, so that no answer goes to somebody else. */
function showNewChat() {
  const { chatInfo, friendInfo, eventTypes } = gameData
  const players = talkGroups.flatMap((group) => friendInfo.friendLists[group] ?? [])
  const writer = players.find(({ roleId }) => chatInfo.getPrivateUnreadCount(roleId))
  app.moduleManager.openModule(MODULETYPE.shejiao, [PANELTABTYPE.friend])
  if (writer) friendInfo.announce(eventTypes.common_friendSelect, writer.roleId)
}

/** Shows the oldest invitation. It is removed whatever the player answers. */
function showClubInvitation() {
  const [invitation] = gameData.clubInfo.inviteInfoList
  if (!invitation) return
  gameData.clubInfo.removeInviteInfo(invitation)
  const { roleId, clubId, roleName, clubName } = invitation
  const green = (name: string) => COLORTYPE.greenText(playerText(name))
  const answer = (isAccepted: boolean) => () =>
    app.clubMessageSender.sendInviteEnterClubDeal(isAccepted, roleId, clubId)
  const question = `侠士，${green(roleName)}邀请你加入帮派${green(clubName)}\n${' '.repeat(12)}是否同意加入?`
  const options = { title: '邀请入帮', changeSceneClose: false, cancelHandler: answer(false) }
  gameData.ask(question, answer(true), options)
}
