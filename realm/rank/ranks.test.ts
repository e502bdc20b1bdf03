import { beforeEach, expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { RankItemInfo } from '../../src/data/rank/RankItemInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let client: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  client = await WholeClient.inGame(host)
})

it('a ranking lists the player for what there is to rank, as the row below it says', async () => {
  const { rankInfo, selfPlayerInfo } = client.act((one) => {
    one.open(MODULETYPE.rank)
    return gameData
  })
  const listed: string[] = []
  for (const { type, tabName } of rankInfo.tabInfos) {
    client.tapText(tabName)
    await client.until(() => rankInfo.rankItemMap.has(type))
    const rows = [...(rankInfo.rankItemMap.get(type)?.values() ?? [])]
    const row = rows.find(({ roleId }) => roleId === selfPlayerInfo.roleId)
    if (!row) continue
    listed.push(tabName)
    const own = new RankItemInfo()
    client.act(() => own.setItemToSelfData(1, type))
    expect([tabName, row.valueInt]).toEqual([tabName, own.valueInt])
  }
  expect(listed).toEqual(['战力', '等级', '万象塔', '脱机效率'])
})
