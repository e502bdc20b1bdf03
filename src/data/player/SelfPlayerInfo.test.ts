import { beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest'
import { newPlayer } from '../../../realm/player/newPlayer'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import { ClubOwnDataAnswer } from '../../net/club/clubMessages'
import { ExpAnswer, MoneyAnswer, SelfCountsAnswer } from '../../net/player/playerMessages'
import { row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { POPUPTYPE } from '../types/PopUpType'
import { SelfPlayerInfo } from './SelfPlayerInfo'

const { playerInfo_clubIdChange, playerInfo_clubUpdate, playerInfo_fightValueUpdate } = EVENTTYPE

let client: TestClient
let player: SelfPlayerInfo
const record = newPlayer('mu', 1, '慕白', 1)
let addGainItem: MockInstance<typeof app.gainEffectQueue.addGainItem>

beforeEach(async () => {
  client = await TestClient.inGame()
  addGainItem = vi.spyOn(app.gainEffectQueue, 'addGainItem')
  player = gameData.selfPlayerInfo
})

describe('gains', () => {
  it('of currencies are shown as items, but not the balances at login', () => {
    const { ingotItemId, copperItemId } = gameData.templates.itemTemplateList
    client.receive(MoneyAnswer, { ...record.money, yb: 5, bindYb: 5, tb: 0 })
    expect(addGainItem).not.toHaveBeenCalled()
    client.receive(MoneyAnswer, { ...record.money, yb: 6, bindYb: 4, tb: 1 })
    expect(addGainItem.mock.calls.map(([item]) => item)).toEqual([ingotItemId, copperItemId])
  })

  it('of guild contribution are announced, but not the balance at login or spending', () => {
    for (const contribution of [50, 80, 20]) client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { contribution }))
    client.tick()
    expect(client.texts).toEqual(['获得30帮贡'])
    expect(player.moneyInfo.clubContribution).toBe(20)
  })

  it('of experience are shown, with the bonus rate if they come from monsters', () => {
    const addGetExpEffect = vi.spyOn(app.gainEffectQueue, 'addGetExpEffect')
    player.expPercent = 12000
    client.receive(ExpAnswer, { exp: 2 ** 40, isFromMonster: true })
    client.receive(ExpAnswer, { exp: 2 ** 40, isFromMonster: true })
    expect(addGetExpEffect.mock.calls).toEqual([[2 ** 40, 12000, true]])
  })
})

it('announces the first recharge once, and not again after another login', () => {
  const { moneyInfo } = player
  const announced: unknown[] = []
  listen(announced, moneyInfo, EVENTTYPE.pop_update)
  const recharge = (...totals: number[]) => {
    for (const totalRecharge of totals) client.receive(MoneyAnswer, { ...record.money, totalRecharge })
  }
  recharge(0, 0, 60, 120)
  expect(announced).toEqual([[EVENTTYPE.pop_update, POPUPTYPE.PAY]])
  gameData.resetData()
  recharge(120, 180)
  expect(announced).toHaveLength(1)
})

it('a killed monster announces the new insight, but not the claimed gifts and recharge days again', () => {
  const { lcDayInfoUpdate, updateSelfYueliNum, welfare_selfCountsUpdate } = EVENTTYPE
  const announced: unknown[] = []
  listen(announced, player, updateSelfYueliNum, welfare_selfCountsUpdate, lcDayInfoUpdate)
  for (const yueliNum of [1, 2]) client.receive(SelfCountsAnswer, { yueliNum, freeNum: 0, unlockedIds: [10], lcDay: 1 })
  expect(announced).toEqual([updateSelfYueliNum, welfare_selfCountsUpdate, lcDayInfoUpdate, updateSelfYueliNum])
})

it("clears the guild's data when leaving the guild", () => {
  const announced: number[] = []
  const note = ({ type }: GameEvent) => announced.push(type)
  for (const type of [playerInfo_clubIdChange, playerInfo_clubUpdate]) player.addEventListener(type, note, announced)
  const club = { clubId: 7, clubName: '青城', clubJob: 1, clubLevel: 3 }
  player.setClubInfo(club)
  player.setClubInfo({ ...club, clubJob: 4 })
  expect(announced).toEqual([playerInfo_clubIdChange, playerInfo_clubUpdate, playerInfo_clubUpdate])
  const forget = vi.spyOn(gameData.clubInfo, 'resetData')
  player.setClubInfo({ ...club, clubJob: 2 })
  expect(forget).not.toHaveBeenCalled()
  player.setClubInfo({ ...club, clubId: 0 })
  expect(forget).toHaveBeenCalledTimes(1)
})

it('keeps nothing of the last role', () => {
  app.dataParser.parseSelfPlayer(player, { ...record, styles: new Map([[1, 110801]]), level: 40, fightValue: 900 })
  gameData.resetData()
  const { figureStyle, ...start } = new SelfPlayerInfo()
  expect(player.figureStyle.getStyleValue(1)).toBe(figureStyle.getStyleValue(1))
  expect(player).toMatchObject({ ...start, moneyInfo: { ...start.moneyInfo } })
  const changes = vi.fn()
  player.addEventListener(playerInfo_fightValueUpdate, ({ data }) => changes(data), changes)
  app.dataParser.parseSelfPlayer(player, record)
  expect(changes.mock.calls).toEqual([[undefined]])
  expect(addGainItem).not.toHaveBeenCalled()
})
