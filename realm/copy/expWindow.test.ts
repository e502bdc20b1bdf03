import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { CopyExpSceneInfo } from '../../src/data/copy/CopyExpSceneInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { dataOf } from '../../test/events'
import { seededChance } from '../HostileLink'
import { give, growTo } from '../testing/gifts'
import { winDungeon } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { COPY_EXP } = COPYTYPE
const POTION = 200_103
const LEVEL = 60

let host: TestRealm
let client: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ random: seededChance(1) })
  client = await WholeClient.inGame(host)
  const role = host.newestRole
  growTo(role, LEVEL)
  Object.assign(role.money, { tb: 100_000, bindYb: 1000, yb: 0 })
  give(role, POTION)
  await client.until(() => gameData.selfPlayerInfo.level === LEVEL)
})

const isInside = () => gameData.copyInfo.copyId === COPY_EXP
const visit = () => gameData.copyInfo.getCopyInfo(CopyExpSceneInfo)

it('the experience dungeon, from its window to the reward, and at once again', async () => {
  const notes = () => [client.textOf('txtCost'), client.textOf('txtNum')]
  client.open(MODULETYPE.copy, PANELTABTYPE.copyExp, PANELTABTYPE.copySingleGroup)
  expect(notes()).toEqual(['3/1', '2/2'])
  const arrivals = client.act(() => dataOf(app.eventBus, gameData.eventTypes.enterMapComplate))
  client.tapText('进 入')
  await client.playUntil(() => isInside() && arrivals.length)

  const openPopup = (event: number) => {
    client.act(() => app.eventBus.announce(event))
    client.tick(5)
  }
  openPopup(gameData.eventTypes.common_copy_exp_guwu)
  for (const bought of [1, 2, 3, 4, 5, 6]) {
    client.tapText('鼓 舞')
    await client.until(() => (visit()?.guWuCoinNum ?? 0) + (visit()?.guWuYBNum ?? 0) === bought)
  }
  const { tb, bindYb } = gameData.selfPlayerInfo.moneyInfo
  expect([visit()?.guWuCoinNum, tb, bindYb]).toEqual([5, 50_000, 990])
  client.tapText('取 消')
  openPopup(gameData.eventTypes.common_copy_exp_drug)
  client.tapText('使 用', '确 认')
  await client.until(() => gameData.buffInfo.hasBuffByID(POTION))

  winDungeon(host, host.newestRole)
  // The result leads back to the window.
  await client.playUntil(() => client.sees('清 除').length)
  expect(notes()).toEqual(['2/1', '1/2'])
  client.tapText('清 除', '确 认')
  await client.until(() => !client.sees('清 除').length)
  client.tapText('进 入')
  await client.playUntil(isInside)
})
