import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { ChatRecord } from '../data/chat/ChatRecord'
import { RoleBaseData } from '../data/player/RoleBaseData'
import { CHANNELTYPE } from '../data/types/ChannelType'
import { COPYTYPE } from '../data/types/CopyType'
import { FIGURETYPE } from '../data/types/FigureType'
import { MAPTYPE } from '../data/types/MapType'
import { MODEVALUETYPE } from '../data/types/ModeValueType'
import { ExpAnswer } from '../net/player/playerMessages'
import { ChatItemView } from '../ui/chat/ChatItemView'
import { SpriteProgressBar } from '../ui/display/SpriteProgressBar'
import { BasePanel } from '../ui/panels/BasePanel'
import { ExpBar } from './ExpBar'
import { MainView } from './MainView'
import { SceneChatView } from './SceneChatView'

const { world, club, clubNotice, clubActivityNotice, team, privateChat, system } = CHANNELTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo)
})

const menu = () => client.sceneModule.panelController.mainMenu2
const seen = <N>(type: new (...values: never[]) => N) => client.nodes.filter((node) => node instanceof type)

describe('the experience bar', () => {
  const percent = () =>
    seen(ExpBar)[0]
      ?.children.find((part) => part instanceof SpriteProgressBar)
      ?.getPercent()
  const gain = (exp: number) => client.receive(ExpAnswer, { exp, isFromMonster: false })
  const begin = (level: number) => gameData.templates.playerLevelTemplateList.getInfo(level)?.totalExp ?? 0

  it('shows the progress to the next level', () => {
    const now = begin(50)
    const next = begin(51)
    gain(now + (next - now) * 0.755)
    expect(percent()).toBe(75)
    gameData.selfPlayerInfo.setLevel(51)
    expect(percent()).toBe(0)
    gameData.selfPlayerInfo.setLevel(gameData.templates.playerLevelTemplateList.maxLevel)
    expect(percent()).toBe(100)
  })
  it('attracts orbs when the player gains experience, but not every time', () => {
    const attach = vi.spyOn(app.effectFactory, 'attachEffect')
    const flights = () => attach.mock.calls.filter(([id]) => id === FIGURETYPE.FLY_FIGURE_EFFECT).length
    const counts = [1000, 2000, 500].map((exp) => {
      gain(exp)
      const count = flights()
      client.seconds(1)
      return count
    })
    gain(9000)
    expect([...counts, flights()]).toEqual([2, 2, 2, 4])
  })
})

describe('the chat', () => {
  /** Replaces the real chat window. */
  class ChatPanel extends BasePanel {
    override maskOpacity = MODEVALUETYPE.none
    readonly tabs: number[] = []
    override readonly width = 500
    selectChannel(tab: number) {
      this.tabs.push(tab)
      gameData.chatTabIndex = tab
    }
    endActivityView() {}
  }
  const enter = () => app.eventBus.announce(gameData.eventTypes.playerInfo_selfInfoUpdate)
  const show = () => app.eventBus.announce(gameData.eventTypes.common_showChatPanel)
  const hide = () => app.eventBus.announce(gameData.eventTypes.common_hideChatPanel)
  const panel = () => app.panelManager.getPanelByType('ChatPanel') as ChatPanel
  const say = (channel: number, message = '来了', roleId = 2) =>
    gameData.chatInfo.addChatRecord(
      new ChatRecord({ sender: Object.assign(new RoleBaseData(), { roleId, roleName: '小乙' }), channel, message }),
    )
  const lines = () => {
    client.tick()
    return seen(ChatItemView).map((line) => (line as ChatItemView).chatItem.message)
  }
  const unread = () => [gameData.chatInfo.clubNoReadCount, gameData.chatInfo.teamNoReadCount]

  it('shows the last four public lines, and clears them when another player enters', () => {
    for (const message of ['一', '二', '三', '四', '五']) say(world, message)
    say(privateChat, '密')
    say(clubActivityNotice, '题')
    expect(lines()).toEqual(['二', '三', '四', '五'])
    enter()
    expect(lines()).toEqual([])
  })
  it('shows long lines from their beginning, as far as the board reaches', () => {
    const long = '江湖路远，且行且珍惜。'
    for (const times of [1, 4, 3, 1]) say(world, long.repeat(times))
    expect(lines()).toEqual([long.repeat(3), long])
    say(world, long.repeat(9))
    expect(lines()).toEqual([long.repeat(9)])
    const [line] = seen(ChatItemView)
    // Four lines fit, without half of the next one.
    expect(line?.getParent()?.clip).toMatchObject({ y: 14, height: 92 })
  })

  it('counts unread lines', () => {
    for (const channel of [club, clubNotice, team, world]) say(channel)
    expect(unread()).toEqual([2, 1])
    gameData.chatTabIndex = CHANNELTYPE.tabChannelList.indexOf(club)
    for (const channel of [club, clubNotice, team]) say(channel)
    expect(unread()).toEqual([2, 2])
  })

  it('opens its window on the tapped channel, and closes it', () => {
    app.panelManager.registerPanelList([{ panelKey: 'ChatPanel', panelClass: ChatPanel }])
    enter()
    enter()
    expect(panel().x).toBe(-505)
    say(system, '告示')
    client.tick()
    const [line] = seen(ChatItemView)
    if (line) client.tap(line)
    client.tick(20)
    expect([panel().tabs, panel().x, gameData.chatTabIndex]).toEqual([[0], -25, 0])
    show()
    expect(panel().tabs).toEqual([0, 1])
    hide()
    client.tick(20)
    expect([panel().visible, gameData.chatTabIndex]).toEqual([false, -1])
    panel().dispose()
    show()
    enter()
    expect(panel().x).toBe(-505)
  })
})

it.each<[what: string, copyId: number, mapId: () => number, view: MainView]>([
  ['in the open', 0, () => places.bamboo, MainView.field],
  ['in a dungeon', COPYTYPE.WARSPORTS_ID, () => places.bamboo, MainView.dungeon],
  ['on the map of a boss', 0, () => gameData.templates.bossTemplateList.mapIDArr[0] ?? 0, MainView.dungeon],
  ['in a fight between two players', 0, () => MAPTYPE.WARSPORTS_MAPIDLIST_FIGHT[0] ?? 0, MainView.personalFight],
  ['in the arena, where nothing shows', COPYTYPE.MAN_ARENA, () => places.duel, MainView.arena],
  ['after an arena whose end was never reported', COPYTYPE.MAN_ARENA, () => places.bamboo, MainView.field],
])('picks the view of the main screen %s', async (_, copyId, mapId, view) => {
  gameData.copyInfo.copyId = copyId
  await client.enterMap(mapId())
  const isShown = view !== MainView.arena
  expect(menu().viewType).toBe(view)
  expect([seen(SceneChatView).length > 0, app.layerManager.panelLayer.visible]).toEqual([isShown, isShown])
  gameData.copyInfo.copyId = 0
  await client.enterMap(places.bamboo)
  expect([seen(SceneChatView).length > 0, app.layerManager.panelLayer.visible]).toEqual([true, true])
})
