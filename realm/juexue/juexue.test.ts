import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { SkillLevelInfo } from '../../src/data/tables/SkillLevelInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill, row } from '../../src/data/tables/templateFile'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import {
  JuexueAnswer,
  MeridianActiveRequest,
  MeridianBreachRequest,
  ZhaoshiActiveRequest,
} from '../../src/net/juexue/juexueMessages'
import { bagOf } from '../bag/bagOf'
import { countsOf } from '../player/counts'
import { gainExp } from '../player/experience'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { questOf, sendNewManuals, trainMove } from './juexue'

const PAGE = 500
const SKILL = 70

it('manuals advance with experience and pages, and moves are learned with pages', async () => {
  const templates = new TemplateRegistry()
  fill(templates.itemTemplateList, [{ templateId: PAGE, category: 1400, maxCount: 99 }])
  const stages = Array.from({ length: 10 }, (_, i) => ({
    ...{ id: 1, stage: i + 1, cost: [PAGE, 5], processMax: 10 },
    succeedChannce: i < 9 ? 90 : 0,
  }))
  fill(templates.xiulianTemplateList, [...stages, { id: 2, stage: 1, openLv: 60 }])
  fill(templates.juexueTemplateList, [
    { _groupId: 1, moveId: 4, _maxLv: 1, _zsNeedItem: { 1: { propId: PAGE, needCount: 3 } } },
    { _groupId: 2, moveId: 1 },
  ])
  fill(templates.playerLevelTemplateList, [{ level: 60, totalExp: 100 }])
  let luck = 0.95
  const host = await TestRealm.open({ templates, random: () => luck })
  const visitor = await host.enter()
  const nextManuals = async () => (await visitor.next(JuexueAnswer)).manuals
  expect(await nextManuals()).toEqual([{ juexueId: 1, juexueExp: 0, juexueStage: 0, zhaoshi: [] }])

  const { yueliNum } = countsOf(host.newestRole)
  visitor.send(MeridianActiveRequest, { juexueId: 1 })
  expect(await nextManuals()).toMatchObject([{ juexueStage: 0 }])
  expect(countsOf(host.newestRole).yueliNum).toBe(yueliNum - 5)
  luck = 0.5

  // A breakthrough would fail now. One is required after nine stages.
  visitor.send(MeridianBreachRequest, { juexueId: 1 })
  for (let i = 0; i < 11; i++) visitor.send(MeridianActiveRequest, { juexueId: 1 })
  for (let stage = 1; stage <= 9; stage++) expect(await nextManuals()).toMatchObject([{ juexueStage: stage }])

  const [player] = host.realm.players
  if (!player) throw new Error('The player is missing')
  bagOf(player.role).give(PAGE, 28)
  for (let i = 0; i < 5; i++) visitor.send(MeridianBreachRequest, { juexueId: 1 })
  for (const juexueExp of [2, 4, 6, 8]) expect(await nextManuals()).toMatchObject([{ juexueStage: 9, juexueExp }])
  expect(await nextManuals()).toMatchObject([{ juexueStage: 10, juexueExp: 0 }])

  for (let i = 0; i < 2; i++) visitor.send(ZhaoshiActiveRequest, { juexueId: 1, zhaoshi: 4 })
  expect(await nextManuals()).toMatchObject([{ zhaoshi: [{ zhaoshi: 4, level: 1 }] }])
  expect(bagOf(player.role).count(PAGE)).toBe(0)

  gainExp(player, 100)
  expect((await nextManuals()).map(({ juexueId }) => juexueId)).toEqual([2])
})

it('the moves of the fifth manual are free, and kills train the first one', async () => {
  const templates = new TemplateRegistry()
  fill(templates.xiulianTemplateList, [{ id: 5, stage: 1 }])
  fill(
    templates.juexueTemplateList,
    [1, 2, 3].map((moveId) => ({ _groupId: 5, moveId, _skillGroupId: SKILL, _zsNeedItem: {}, _maxLv: 1 })),
  )
  const levels = [0, 200].map((needed, i) => row(SkillLevelInfo, { level: i + 1, costItems: [[needed]] }))
  fill(templates.skillTemplateList, [{ templateId: SKILL, levels }])
  const host = await TestRealm.open({ templates })
  const visitor = await host.enter()
  const nextMoves = async () => (await visitor.next(JuexueAnswer)).manuals[0]?.zhaoshi
  expect(await nextMoves()).toEqual([])
  const [player] = host.realm.players
  if (!player) throw new Error('The player is missing')

  trainMove(player)
  questOf(player.role).stage = 3
  sendNewManuals(player)
  expect(await nextMoves()).toEqual([{ zhaoshi: 2, level: 1, count: 0 }])
  player.role.vipLevel = 4
  sendNewManuals(player)
  for (let i = 0; i < 3; i++) trainMove(player)
  const first = async () => (await nextMoves())?.find(({ zhaoshi }) => zhaoshi === 1)
  expect(await first()).toMatchObject({ level: 1, count: 0 })
  expect(await first()).toMatchObject({ level: 1, count: 100 })
  expect(await first()).toMatchObject({ level: 2, count: 0 })
})

it('a grown player learns a move and activates an acupoint in the window', async () => {
  const player = await WholeClient.inGame(await TestRealm.open({ isGrown: true }))
  const { juexueInfo } = player.act(() => gameData)
  player.open(MODULETYPE.juexue, PANELTABTYPE.zhaoshiView, 1)
  player.tapText('领 悟')
  await player.until(() => juexueInfo.myJuexueList.get(1)?.zhaoshiList.has(1))
  player.tapText('修炼', '修 炼')
  await player.until(() => juexueInfo.myJuexueList.get(1)?.juexueStage === 1)
})
