import { beforeEach, expect, test, vi } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { ClubHongbaoItemInfo } from '../../../data/club/ClubHongbaoItemInfo'
import { ClubInviteInfo } from '../../../data/club/ClubInviteInfo'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { HongbaoAnswer } from '../../../net/club/clubGoodsMessages'
import { ClubInvitationsAnswer, ClubInviteReplyRequest } from '../../../net/club/clubMessages'
import { FriendApplyAnswer } from '../../../net/friend/friendMessages'
import { MailRecord, MailUpdateAnswer } from '../../../net/mail/mailMessages'
import { RichLabel } from '../../../ui/text/RichLabel'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 80 })
})

/** Returns the places of the row that hold a button. A button may be jumping. */
const taken = () =>
  [0, 1, 2, 3, 4, 5].filter((place) => client.nodes.some(({ x, y }) => x === 364 + 70 * place && y >= 255 && y < 300))
const tapPlace = (place: number) => client.tapAt({ x: 364 + 70 * place, y: 255 })

const questions = () => client.nodes.flatMap((node) => (node instanceof RichLabel ? [node.getString()] : []))
const now = () => gameData.serverTime.getServerTimeSec()
const bringMail = (read = false) =>
  client.receive(MailUpdateAnswer, {
    mails: [{ id: 1, mail: row(MailRecord, { sendTime: now(), validHours: 24, read }) }],
  })
const askForFriendship = (roleId: number) => client.receive(FriendApplyAnswer, row(FriendApplyAnswer, { roleId }))
const invite = (...names: string[]) =>
  client.receive(ClubInvitationsAnswer, {
    invitations: names.map((roleName, i) =>
      row(ClubInviteInfo, { roleId: 5 + i, clubId: 9, roleName, clubName: '铁剑' }),
    ),
  })

test('closes the gaps of the row, and covers nothing', () => {
  bringMail()
  expect(taken()).toEqual([0])
  askForFriendship(5)
  askForFriendship(6)
  expect(taken()).toEqual([0, 1])
  const opened = vi.spyOn(app.moduleManager, 'openModule').mockReturnValue(undefined)
  tapPlace(1)
  expect(opened).toHaveBeenCalledWith(MODULETYPE.shejiao, [PANELTABTYPE.mail])
  bringMail(true)
  expect(taken()).toEqual([0])
  for (const roleId of [5, 6]) gameData.friendInfo.removeResponseInfo(roleId)
  expect(taken()).toEqual([])
})

test('names each new arrival once, and makes the button jump', () => {
  const height = () => Math.max(...client.nodes.flatMap(({ x, y }) => (x === 364 && y < 300 ? [y] : [])))
  for (const roleId of [5, 6]) {
    client.receive(FriendApplyAnswer, row(FriendApplyAnswer, { roleId, name: `云${roleId}` }))
    client.tick(6)
    expect([client.sees(`云${roleId}想加你为好友`).length, height() > 255]).toEqual([1, true])
    client.seconds(5)
    expect([client.sees(`云${roleId}想加你为好友`).length, height()]).toEqual([0, 255])
  }
  gameData.friendInfo.removeResponseInfo(6)
  client.tick(6)
  expect(height()).toBe(255)
})

test.each([
  ['the server repeats the list', () => {}],
  ['the player has reconnected', () => app.resetGameState()],
])('does not announce an invitation again when %s', (_, happen) => {
  const announcements = (name: string) => {
    client.tick(6)
    return client.sees(`${name}邀请你加入帮派`).length
  }
  invite('云中鹤')
  expect(announcements('云中鹤')).toBe(1)
  client.seconds(5)
  happen()
  invite('云中鹤')
  expect(announcements('云中鹤')).toBe(0)
  invite('云中鹤', '雁南飞')
  expect(announcements('雁南飞')).toBe(1)
})

test('shows private chats from the level on that unlocks them', () => {
  const { friendInfo, selfPlayerInfo, chatInfo, eventTypes } = gameData
  const openLv = 20
  const canOpen = vi.spyOn(PANELTABTYPE, 'canOpenPanelByID')
  canOpen.mockImplementation(() => selfPlayerInfo.level >= openLv)
  selfPlayerInfo.level = openLv - 1
  vi.spyOn(chatInfo, 'getTotalUnreadCount').mockReturnValue(1)
  friendInfo.announce(eventTypes.friendPrivateChatUpdate, [1, 5])
  expect(taken()).toEqual([])
  selfPlayerInfo.setLevel(openLv)
  expect(taken()).toEqual([0])
  canOpen.mockRestore()
})

test('shows arrivals from the time while the main screen was hidden', () => {
  const icons = app.sceneModule?.panelController?.mainMenu2.localIconController
  bringMail()
  icons?.hideAllIcon()
  askForFriendship(5)
  expect(taken()).toEqual([])
  icons?.showAllIcon()
  expect(taken()).toEqual([0, 1])
})

test('answers guild invitations one by one, the oldest first', () => {
  invite('云中鹤', '[0xff0000]雁南飞[-]')
  for (const [name, answer, left] of [
    ['云中鹤', '确 认', [0]],
    ['[0xff0000]雁南飞[-]', '取 消', []],
  ] as const) {
    tapPlace(0)
    expect(questions().join()).toContain(`${name}邀请你加入帮派铁剑`)
    expect(taken()).toEqual(left)
    client.tapText(answer)
  }
  expect(client.sent(ClubInviteReplyRequest)).toMatchObject([
    { isAccepted: true, roleId: 5, clubId: 9 },
    { isAccepted: false, roleId: 6, clubId: 9 },
  ])
})

test('shows red packets to members of a guild until they have looked', () => {
  const packet = (id: number) => row(ClubHongbaoItemInfo, { id, roleId: 2, isPublish: true, totalNum: 3 })
  const bringPacket = (id: number) =>
    client.receive(HongbaoAnswer, { change: { operation: id > 1 ? 1 : 0, changed: [packet(id)] } })
  const opened = vi.spyOn(app.moduleManager, 'openModule').mockReturnValue(undefined)
  bringPacket(1)
  expect(taken()).toEqual([])
  gameData.selfPlayerInfo.setClubInfo({ clubId: 9, clubName: '铁剑', clubJob: 1, clubLevel: 1 })
  expect(taken()).toEqual([0])
  bringMail()
  tapPlace(0)
  expect(opened).toHaveBeenCalledWith(MODULETYPE.club, [PANELTABTYPE.clubHongBaoView, PANELTABTYPE.clubInfo])
  expect(taken()).toEqual([0])
  bringPacket(2)
  expect(taken()).toEqual([0, 1])
})

test('the next role starts without buttons', () => {
  bringMail()
  invite('云中鹤')
  app.resetGameState()
  app.eventBus.announce(gameData.eventTypes.playerInfo_selfInfoUpdate)
  expect(taken()).toEqual([])
})
