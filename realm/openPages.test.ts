import { expect, it } from 'vitest'
import { app } from '../src/core/app'
import { MODULETYPE } from '../src/data/types/ModuleType'
import { MONEYTYPE } from '../src/data/types/MoneyType'
import type { EngineNode } from '../src/platform/engine/EngineNode'
import { NxLabel } from '../src/ui/display/NxLabel'
import { RichLabel } from '../src/ui/text/RichLabel'
import { openAt, pathsOf, windows } from '../test/openAt'
import { visibleNodes } from '../test/visibleNodes'
import { bagOf } from './bag/bagOf'
import { earn } from './purse'
import type { Role } from './Role'
import { give } from './testing/gifts'
import { TestRealm } from './testing/TestRealm'
import { WholeClient } from './testing/WholeClient'

/** Tells how things were when it was opened. */
const lists: readonly number[] = [MODULETYPE.rank]
/** What counts down goes on meanwhile. */
const TIME = /(\d+[天时分秒])+|\d+(:\d\d)+/g

const textsIn = (view: EngineNode) =>
  [...visibleNodes(view)].flatMap((node) =>
    node instanceof NxLabel || node instanceof RichLabel ? node.getString().replace(TIME, '') : [],
  )

/** One more of everything that lies in stacks, and some money. */
function enrich(role: Role) {
  const stacks = [...bagOf(role).items.values()].filter(({ count }) => count > 1)
  for (const { templateId } of stacks) give(role, templateId)
  for (const type of [MONEYTYPE.yb, MONEYTYPE.bindYb, MONEYTYPE.tongBi]) if (role.player) earn(role.player, type, 1000)
}

it('a page that is open while things are gained reads like one that is opened then', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const see = async (id: number, path: readonly number[]) => {
    const view = player.act(() => openAt(id, path))
    await player.answered()
    return view
  }
  const places = player.act(() =>
    windows.flatMap(([name, id]) => (lists.includes(id) ? [] : [...pathsOf(id)].map((path) => ({ name, id, path })))),
  )
  const stale: string[] = []
  for (const { name, id, path } of places) {
    const view = await see(id, path)
    enrich(host.newestRole)
    await player.answered()
    if (!view || view.released) continue
    const open = player.act(() => textsIn(view))
    const anew = await see(id, path)
    const wanted = player.act(() => anew && textsIn(anew))
    const old = open.filter((text, i) => text !== wanted?.[i])
    if (old.length) stale.push(`${name} ${path}: ${old}`)
  }
  player.act(() => app.layerManager.closeAllPanels())
  expect(stale).toEqual([])
})
