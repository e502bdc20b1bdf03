import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { RankItemInfo } from '../../src/data/rank/RankItemInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('lists the player in a ranking with the same value as the row below it', async () => {
  const player = await WholeClient.inGame(await TestRealm.open({ isGrown: true }))
  player.open(MODULETYPE.rank)
  const { rankInfo, selfPlayerInfo } = player.act(() => gameData)
  const listed: string[] = []
  for (const { type, tabName } of rankInfo.tabInfos) {
    player.tapText(tabName)
    await player.until(() => rankInfo.rankItemMap.has(type))
    const rows = [...(rankInfo.rankItemMap.get(type)?.values() ?? [])]
    const row = rows.find(({ roleId }) => roleId === selfPlayerInfo.roleId)
    if (!row) continue
    listed.push(tabName)
    const own = new RankItemInfo()
    player.act(() => own.setItemToSelfData(1, type))
    expect([tabName, row.valueInt]).toEqual([tabName, own.valueInt])
  }
  expect(listed).toEqual(['战力', '等级', '万象塔', '脱机效率'])
})
