import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { RankItemInfo } from '../../src/data/rank/RankItemInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { gainExp } from '../player/experience'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('lists the player in a ranking with the same value as the row below it', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const online = host.newestRole.player
  if (online) gainExp(online, 10 ** 10)
  await player.until(() => gameData.selfPlayerInfo.level > 300)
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
  expect(listed).toEqual(['战力', '等级', '坐骑', '侍从', '披风', '万象塔', '脱机效率'])
})
