import { afterEach, beforeEach, expect, it } from 'vitest'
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
afterEach(() => {
  player.dispose()
  host.close()
})

const open = (tabId: number) =>
  player.act((client) => {
    app.moduleManager.openModule(MODULETYPE.role, [tabId])
    client.tick(2)
  })
const tap = (...texts: string[]) => player.act((client) => client.tapText(...texts))
const sees = (text: string) => player.until(() => player.act((client) => client.texts.includes(text)))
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
  await sees('改名成功')
  expect(player.act(() => gameData.selfPlayerInfo.roleName)).toBe('顾长风')

  open(PANELTABTYPE.roleTouXian)
  tap('激 活')
  await sees('【晋升条件】')
  player.act((client) => press(client, 'closeBtn'))

  open(PANELTABTYPE.title)
  tap('成就称号', '初出茅庐', '激活')
  await sees('佩戴')
  tap('佩戴')
  await sees('卸下')

  open(PANELTABTYPE.rolePet)
  tap('召  唤')
  await sees('出 战')
  tap('出 战')
  await player.until(() => gameData.petInfo.currentIdInPlay > 0)
})
