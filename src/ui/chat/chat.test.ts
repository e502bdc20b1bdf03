import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { ItemInfo } from '../../data/items/ItemInfo'
import { RoleBaseData } from '../../data/player/RoleBaseData'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { NxLabel } from '../display/NxLabel'
import { NxNode } from '../display/NxNode'
import { NxSprite } from '../display/NxSprite'
import { RichLabel } from '../text/RichLabel'
import { ChatItemView, ChatRow } from './ChatItemView'
import { ChatVoiceItem } from './ChatVoiceItem'
import { linkedMessage } from './chatTexts'

const OWN = 7
const OTHER = 8
const WIDTH = 480
const { world, club, system } = CHANNELTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: OWN })
})

function says(roleId: number, message: string, values: Partial<ChatRecord> = {}, sender: Partial<RoleBaseData> = {}) {
  const known = { roleId, roleName: '青衫客', level: 60, serverId: 3, career: 1, careerLevel: 0, ...sender }
  return new ChatRecord({ sender: Object.assign(new RoleBaseData(), known), channel: world, message, ...values })
}
function show(record: ChatRecord, type: ChatRow = ChatRow.panel) {
  const row = new ChatItemView(record, type, WIDTH)
  row.setPosition(400, 300)
  app.layerManager.hudLayer.addChild(row)
  return row
}
function all(node: NxNode): NxNode[] {
  return node.drawnChildren.flatMap((child) => (child instanceof NxNode ? [child, ...all(child)] : []))
}
const texts = (node: NxNode) =>
  all(node).flatMap((part) => (part instanceof NxLabel || part instanceof RichLabel ? [part.getString()] : []))

test.each<[name: string, record: () => ChatRecord, type: ChatRow, read: string[]]>([
  ['a stranger', () => says(OTHER, '你好'), ChatRow.panel, ['60', '青衫客', '你好']],
  ['the highest usual level', () => says(OTHER, '好', {}, { level: 370 }), ChatRow.panel, ['370', '青衫客', '好']],
  ['a peak level', () => says(OTHER, '好', {}, { level: 371 }), ChatRow.panel, ['1', '青衫客', '好']],
  ['an elder', () => says(OTHER, '好', { channel: club, clubJob: 2 }), ChatRow.panel, ['60', '[长老]', '青衫客', '好']],
  ['a plain member', () => says(OTHER, '好', { channel: club, clubJob: 1 }), ChatRow.panel, ['60', '青衫客', '好']],
  ['a friend', () => says(OTHER, '好', { time: '08:00:00' }), ChatRow.friend, ['60', '青衫客', '08:00:00', '好']],
  ['the game', () => new ChatRecord({ channel: system, message: '维护' }), ChatRow.panel, [' 维护']],
  ['somebody in short', () => says(OTHER, '你好'), ChatRow.strip, [' 青衫客: 你好']],
  ['a voice in short', () => says(OTHER, ' voice|1|12|8_1|'), ChatRow.strip, [' 青衫客: 发来一条语音信息']],
  ['no real voice', () => says(OTHER, ' voice|1|x|8_1|'), ChatRow.panel, ['60', '青衫客', ' voice|1|x|8_1|']],
])('shows the right texts for %s', (_, record, type, read) => {
  expect(texts(show(record(), type))).toEqual(read)
})

test('rows are as high as their content, and the own head is on the right', () => {
  const long = '江湖路远，且行且珍惜。'.repeat(9)
  const [short, other, own] = [says(OTHER, '好'), says(OTHER, long), says(OWN, long)].map((record) => show(record))
  expect([short?.getCurrentY(), short?.getHeight()]).toEqual([89, 89])
  expect(other?.getHeight()).toBeGreaterThan(150)
  expect(own?.getHeight()).toBe(other?.getHeight())
  const headOf = (row?: NxNode) => all(row as NxNode).find((part) => part instanceof NxSprite)
  expect([headOf(other)?.x, headOf(own)?.x]).toEqual([0, WIDTH - 99])
})

test.each<[speaker: string, roleId: number, order: string[]]>([
  ['another player', OTHER, ['[长老]', '青衫客']],
  ['the own player', OWN, ['青衫客', '[长老]']],
])('the badge of %s is in front of name and post', (_, roleId, order) => {
  const row = show(says(roleId, '好', { channel: club, clubJob: 2 }, { vipLevel: 3 }))
  const badge = spriteFrameCache.get(ICONPATHTYPE.getVipIcon(3))
  const line = all(row)
    .filter(
      (part) => Reflect.get(part, 'texture') === badge || (part instanceof NxLabel && order.includes(part.getString())),
    )
    .toSorted((one, other) => one.x - other.x)
  expect(line.map((part) => (part instanceof NxLabel ? part.getString() : 'VIP'))).toEqual(['VIP', ...order])
})

test.each([OTHER, OWN])('the longest name of speaker %i stays within the row, beside badge and post', (roleId) => {
  const sender = { vipLevel: 12, roleName: '独孤求败天下第一大侠客是也哉乎' }
  const row = show(says(roleId, '好', { channel: club, clubJob: 2 }, sender))
  const labels = all(row).filter((part) => part instanceof NxLabel)
  expect(Math.min(...labels.map(({ x }) => x))).toBeGreaterThanOrEqual(0)
  expect(
    Math.max(...labels.map(({ x, width, scaleX, anchorX }) => x + width * scaleX * (1 - anchorX))),
  ).toBeLessThanOrEqual(WIDTH)
})

test('links the first mention of an item, in a bag or worn by a player', () => {
  const item = Object.assign(new ItemInfo(), { id: 5, templateId: 1 })
  item.template = Object.assign(new ItemTemplateInfo(), { name: '$&剑' })
  const values = { itemList: [item], indexList: [1001] }
  const { itemCommonTigger, checkPlayerEquipCommonTigger } = TRIGGEREVENTTYPE
  expect(linkedMessage(says(OTHER, '[$&剑][$&剑]', values))).toBe(`{9$${itemCommonTigger}$0$0$1001$0$0$0}[$&剑]`)
  item.bagType = BAGTYPE.worn
  expect(linkedMessage(says(OTHER, '[$&剑]', values))).toBe(`{9$${checkPlayerEquipCommonTigger}$0$0$8$3$5$1}`)
  expect(linkedMessage(says(OWN, '[$&剑]', values))).toContain('$1001$')
})

type Lists = { friend?: true; blocked?: true }
test.each<[speaker: string, roleId: number, type: ChatRow, lists: Lists, kind: number | undefined]>([
  ['a stranger', OTHER, ChatRow.panel, {}, FUNCTIONTIPTYPE.chatView_2],
  ['a friend', OTHER, ChatRow.panel, { friend: true }, FUNCTIONTIPTYPE.chatView_3],
  ['a blocked friend', OTHER, ChatRow.panel, { friend: true, blocked: true }, FUNCTIONTIPTYPE.chatView_1],
  ['the other player in a private chat', OTHER, ChatRow.friend, {}, undefined],
  ['the own player', OWN, ChatRow.panel, {}, undefined],
])('a tap on the head of %s opens the right menu, if any', (_, roleId, type, { friend, blocked }, kind) => {
  vi.spyOn(gameData.friendInfo, 'isMyFriend').mockReturnValue(friend ?? false)
  vi.spyOn(gameData.friendInfo, 'isInBlackList').mockReturnValue(blocked ?? false)
  const open = vi.spyOn(app.tipManager, 'showFunctionTip')
  const row = show(says(roleId, '好'), type)
  const { x, y } = row.toWorld(roleId === OWN ? WIDTH - 50 : 40, 45)
  const finger = new NxNode()
  finger.setPosition(x, y)
  client.tap(finger)
  expect(open.mock.lastCall?.[0]).toBe(kind)
})

test('a tap on the strip opens the chat at the channel of the line', () => {
  const open = vi.fn()
  app.eventBus.addEventListener(gameData.eventTypes.common_showChatPanel, ({ data }) => open(data), open)
  client.tap(show(says(OTHER, '好', { channel: club }), ChatRow.strip))
  expect(open).toHaveBeenCalledWith(club)
})

describe('A voice message', () => {
  const speaker = (row: NxNode) => all(row).find((part) => part instanceof ChatVoiceItem)
  const tapVoice = (row: NxNode) => client.tap(client.findText('12秒') ?? row)

  test('shows waves until it has ended', () => {
    const play = vi.spyOn(gameData.chatInfo, 'playVoice').mockReturnValue()
    const row = show(says(OTHER, ' voice|1|12|8_1|你好'))
    expect(texts(row)).toEqual(expect.arrayContaining(['12秒', '你好']))
    const waves = vi.spyOn(NxSprite.prototype, 'setFrame')
    const shown = () => {
      const counts = waves.mock.calls.map(([frame]) => frame.slice(-5, -4))
      return counts.filter((count, i) => count !== counts[i - 1]).join('')
    }
    tapVoice(row)
    expect(play).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ isVoiceWanted: true }))
    client.tick(80)
    expect(shown()).toBe('31231')
    const { voicePlayCompleteHandler } = gameData.eventTypes
    gameData.chatInfo.announce(voicePlayCompleteHandler, '9_9')
    client.tick(20)
    gameData.chatInfo.announce(voicePlayCompleteHandler, '8_1')
    client.tick(40)
    expect(shown()).toBe('3123123')
    vi.restoreAllMocks()
  })

  test('has a mark on this device if its upload failed', () => {
    const marks = [OWN, OTHER].map((id) => framesIn(show(says(id, ' voice|0|12|7_1|')), 'iconNew/ui_numTipIcon.png'))
    expect(marks.map(({ length }) => length)).toEqual([1, 0])
  })

  test('is uploaded by the next tap if its upload failed', () => {
    const play = vi.spyOn(gameData.chatInfo, 'playVoice').mockReturnValue()
    const answers: ((success: boolean) => void)[] = []
    vi.spyOn(gameData.chatInfo, 'resendVoiceMessage').mockImplementation(
      (_, ended) => void answers.push(ended ?? (() => {})),
    )
    const row = show(says(OWN, ' voice|0|12|7_1|'))
    const parts = () => speaker(row)?.children.length
    const before = parts()
    tapVoice(row)
    tapVoice(row)
    expect(answers).toHaveLength(1)
    answers[0]?.(false)
    tapVoice(row)
    answers[1]?.(true)
    expect(parts()).toBe((before ?? 0) - 1)
    tapVoice(row)
    expect([answers.length, play.mock.calls.length]).toEqual([2, 1])
  })
})
