import { beforeEach, describe, expect, it, vi } from 'vitest'
import { newPlayer } from '../../../realm/player/newPlayer'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { gameData, setApp, setGameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { EventDispatcher } from '../../core/EventDispatcher'
import { type AnyKind, bytesOf, type ValueOf, type WrittenOf } from '../../core/kinds'
import { ItemInfo } from '../../data/items/ItemInfo'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { CommonDataParser } from './CommonDataParser'
import { gemLevels } from './gemLevels'
import { ItemRecord } from './ItemRecord'
import { SelfPlayerRecord } from './roleRecords'

/** Template ids, which are also the categories of the items. */
const WEAPON = 1
const SADDLE = 1045
const SASH = 1052
const POTION = 2000
const UNKNOWN = 9

const parser = new CommonDataParser()

beforeEach(() => {
  const threshold = (perLevel: number) => (level: number) =>
    level <= 5 ? { needAllJinDu: level * perLevel, allExp: level * perLevel } : undefined
  setGameData({
    eventTypes: EVENTTYPE,
    templates: {
      itemTemplateList: { getItem: (id: number) => (id === UNKNOWN ? undefined : { category: id }) },
      strengthTemplateList: { getInfo: threshold(100) },
      horseStrengthenTemplateList: { getHorseTempInfo: threshold(10), getPartnerTempInfo: threshold(1) },
    },
  } as unknown as GameData)
  setApp({ eventBus: new EventDispatcher() } as unknown as AppContext)
})

/** Writes a value and returns what the other side reads. */
function carried<K extends AnyKind>(kind: K, value: WrittenOf<K>): ValueOf<K> {
  const buffer = new ByteArray().wrap(bytesOf(kind, value))
  const read = kind.read(buffer)
  expect(buffer.bytesAvailable).toBe(0)
  return read
}

const lines = (...ids: number[]) => ids.map((id) => new PropertyValueInfo(id, id * 10, id * 20))
const item = (values: Partial<ItemRecord>) =>
  carried(ItemRecord, {
    cellIndex: 3,
    templateId: WEAPON,
    bagType: 1,
    isBound: true,
    count: 1,
    suitLv: 0,
    qhLevel: 0,
    progress: 0,
    stageOrQuality: 4,
    level: 2,
    expireTime: 0,
    rollProperties: [],
    jiLianProperty: [],
    ...values,
  })

describe('parseItemInfo', () => {
  it.each([
    ['a new weapon', WEAPON, 0, { progressValue: 530, totalProgress: 530, equipStage: 4, quality: 0 }],
    ['a weapon', WEAPON, 3, { progressValue: 230, totalProgress: 530, equipStage: 4, quality: 0 }],
    ['a saddle', SADDLE, 3, { progressValue: 500, totalProgress: 530, equipStage: 0, quality: 4 }],
    ['a sash', SASH, 3, { progressValue: 527, totalProgress: 530, equipStage: 0, quality: 4 }],
    ['a weapon above the table', WEAPON, 6, { progressValue: 530, totalProgress: 530 }],
    ['a potion', POTION, 3, { progressValue: 530, totalProgress: 0, equipStage: 0, quality: 4 }],
    ['an unknown item', UNKNOWN, 3, { progressValue: 530, totalProgress: 0, quality: 4, template: undefined }],
  ])('sets the progress of %s', (_, templateId, qhLevel, expected) => {
    const read = new ItemInfo()
    parser.parseItemInfo(read, item({ templateId, qhLevel, progress: 530, expireTime: 60 }))
    expect(read).toMatchObject({ ...expected, qhLevel, level: 2, cellIndex: 3, isBound: true, expireTime: 60_000 })
  })

  it('remembers the previous progress, announces the change and returns whether the bag has changed', () => {
    const read = new ItemInfo()
    const updated = vi.fn()
    read.addEventListener(EVENTTYPE.common_itemInfoUpdate, updated, {})
    expect(parser.parseItemInfo(read, item({ qhLevel: 1, progress: 130, jiLianProperty: lines(5) }))).toBe(true)
    expect(parser.parseItemInfo(read, item({ qhLevel: 2, progress: 240, jiLianProperty: lines(6, 7) }))).toBe(false)
    expect(parser.parseItemInfo(read, item({ bagType: 10 }))).toBe(true)
    expect(read).toMatchObject({ oldQhLevel: 2, oldProgressValue: 40, jiLianProperty: [] })
    expect(updated).toHaveBeenCalledTimes(3)
  })

  it.each([
    ['weapon', WEAPON, 2],
    ['sash', SASH, 3],
  ])('counts the stars of a %s and puts the common star lines first', (_, templateId, starCount) => {
    const read = new ItemInfo()
    parser.parseItemInfo(read, item({ templateId, rollProperties: lines(3, 5, 10, 17, 13) }))
    expect(read.rollProperties.map(({ id }) => id)).toEqual([10, 13, 3, 5, 17])
    expect(read).toMatchObject({ starCount, isRollPropertyFromSystem: true })
    parser.setItemRollProperty(read, [])
    expect(read).toMatchObject({ rollProperties: [], starCount: 0, isRollPropertyFromSystem: false })
  })
})

it('changes only the listed gem levels and removes gems with level 0', () => {
  const gems = new Map([
    [
      1,
      new Map([
        [1, 5],
        [2, 6],
      ]),
    ],
    [3, new Map([[1, 7]])],
  ])
  const changes = new Map([
    [
      1,
      new Map([
        [1, 0],
        [4, 2],
      ]),
    ],
    [2, new Map([[1, 1]])],
  ])
  parser.updateStoneInfos(gems, carried(gemLevels, changes))
  expect(gems).toEqual(
    new Map([
      [
        1,
        new Map([
          [2, 6],
          [4, 2],
        ]),
      ],
      [3, new Map([[1, 7]])],
      [2, new Map([[1, 1]])],
    ]),
  )
})

it('copies all data of the server to the own player', () => {
  const player = new SelfPlayerInfo()
  Object.assign(gameData, { selfPlayerInfo: player })
  const refreshed = vi.fn()
  Object.assign(player.figureStyle, { reflesh: refreshed })
  const styles = new Map([
    [1, 110801],
    [100, 1],
  ])
  const club = { clubId: 2 ** 40, clubName: '青云', clubJob: 2, clubLevel: 300 }
  const attributes = Array.from({ length: 21 }, (_, i) => 2 ** 33 * Number(i === 1) + i)
  const start = newPlayer('op_mu', 7, '慕白', 2)
  parser.parseSelfPlayer(player, carried(SelfPlayerRecord, { ...start, styles, club, attributes, exp: 2 ** 41 }))
  expect(player).toMatchObject({
    roleName: '慕白',
    level: 1,
    career: 2,
    careerLevel: 0,
    serverId: 7,
    ...club,
    attributes,
    totalHp: 2 ** 33 + 1,
    expPercent: 20,
    account: 'op_mu',
    exp: 2 ** 41,
    moneyInfo: { yb: start.money.yb, tb: start.money.tb },
    warehouseCapacity: start.warehouseCapacity,
  })
  expect([player.figureStyle.getStyleValue(1), player.figureStyle.getStyleValue(100)]).toEqual([110801, 1])
  expect(refreshed).toHaveBeenCalled()
})
