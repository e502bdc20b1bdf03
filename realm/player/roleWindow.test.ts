import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import type { TestClient } from '../../test/client'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
})

const open = (tabId: number) =>
  player.act((client) => {
    app.moduleManager.openModule(MODULETYPE.role, [tabId])
    client.tick(2)
  })
const press = (client: TestClient, name: string) => {
  const node = client.nodes.findLast((node) => node.name === name)
  if (node) client.tap(node)
}

it('a grown player changes his name, rises in rank, wears a title and calls a pet', async () => {
  open(PANELTABTYPE.rename)
  player.act((client) => {
    press(client, 'inputBg')
    client.platform.textInput.type('顾长风')
    client.platform.textInput.close()
    client.tapText('道具改名')
  })
  await player.untilSees('改名成功')
  expect(player.act(() => gameData.selfPlayerInfo.roleName)).toBe('顾长风')

  open(PANELTABTYPE.roleTouXian)
  player.tapText('激 活')
  await player.untilSees('【晋升条件】')
  player.act((client) => press(client, 'closeBtn'))

  open(PANELTABTYPE.title)
  player.tapText('成就称号', '初出茅庐', '激活')
  await player.untilSees('佩戴')
  player.tapText('佩戴')
  await player.untilSees('卸下')

  open(PANELTABTYPE.rolePet)
  player.tapText('召  唤')
  await player.untilSees('出 战')
  player.tapText('出 战')
  await player.until(() => gameData.petInfo.currentIdInPlay > 0)
})
