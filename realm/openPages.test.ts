import { expect, it } from 'vitest'
import { app, gameData } from '../src/core/app'
import { SECONDS } from '../src/core/utils/times'
import { BAGTYPE } from '../src/data/bag/BagType'
import { EquipTemplateInfo } from '../src/data/tables/EquipTemplateInfo'
import { MODULETYPE } from '../src/data/types/ModuleType'
import { MONEYTYPE } from '../src/data/types/MoneyType'
import { BossDropRecordTabPanel } from '../src/modules/boss/BossDropRecordTabPanel'
import { PartnerHuanhuaPanel } from '../src/modules/partner/PartnerHuanhuaPanel'
import { RankPanel } from '../src/modules/rank/RankPanel'
import { MailTabPanel } from '../src/modules/shejiao/MailTabPanel'
import { TeamCreateRequest, TeamExitRequest } from '../src/net/team/teamMessages'
import type { EngineNode } from '../src/platform/engine/EngineNode'
import { NxLabel } from '../src/ui/display/NxLabel'
import { RichLabel } from '../src/ui/text/RichLabel'
import { openAt, pathsOf, windows } from '../test/openAt'
import { visibleNodes } from '../test/visibleNodes'
import { bagOf } from './bag/bagOf'
import { earn } from './purse'
import { give, growTo } from './testing/gifts'
import { TestRealm } from './testing/TestRealm'
import { WholeClient } from './testing/WholeClient'

/** These pages show the state at the time when they were opened, or select a row that depends on it. */
const lasting = [RankPanel, BossDropRecordTabPanel, PartnerHuanhuaPanel, MailTabPanel]
/** These windows close after the first days, so test them first. */
const { sevenDay, openKuangHuan, openChongBang, vip } = MODULETYPE
const early: readonly number[] = [sevenDay, openKuangHuan, openChongBang, vip]
/** Countdowns continue meanwhile. */
const TIME = /(\d+[天时分秒])+|\d+(:\d\d)+/g

const textsIn = (view: EngineNode) =>
  [...visibleNodes(view)].flatMap((node) =>
    node instanceof NxLabel || node instanceof RichLabel ? node.getString().replace(TIME, '') : [],
  )

/** Gives the role one more of every stacked item, money and a level, and changes whether it is in a team. */
async function changeRole({ newestRole: role }: TestRealm, player: WholeClient) {
  const stacks = [...bagOf(role).items.values()].filter(({ count }) => count > 1)
  for (const { templateId } of stacks) give(role, templateId)
  for (const type of [MONEYTYPE.yb, MONEYTYPE.bindYb, MONEYTYPE.tongBi]) if (role.player) earn(role.player, type, 1000)
  growTo(role, role.level + 1)
  player.act(() => {
    if (gameData.teamInfo.teamId) app.messageManager.request(TeamExitRequest, {})
    else app.messageManager.request(TeamCreateRequest, { aimCopyId: 0, missionId: 0 })
  })
}
const beginDay = (_: TestRealm, player: WholeClient) => player.skip(SECONDS.day)

/** Empties the main bag, or gives the role one of every item except equipment, in turns. */
function swapItems({ newestRole: role, realm }: TestRealm) {
  const bag = bagOf(role)
  const items = bag.in(BAGTYPE.main)
  role.warehouseCapacity = Number.POSITIVE_INFINITY
  for (const item of items) bag.remove(item)
  const templates = items.length ? [] : realm.templates.itemTemplateList.records.values()
  for (const template of templates) if (!(template instanceof EquipTemplateInfo)) bag.give(template.templateId, 1)
  if (role.player) bag.send(role.player)
}

it.each([
  ['new items, a new level and a change of team', changeRole],
  ['items that the role had none of, or lost', swapItems],
  ['midnight', beginDay],
])('an open page shows the same as a newly opened one after %s', async (_, change) => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const see = async (id: number, path: readonly number[]) => {
    const page = player.act(() => openAt(id, path))
    await player.answered()
    return page && !lasting.some((Page) => page instanceof Page)
      ? player.act(() => app.layerManager.topPanel)
      : undefined
  }
  const places = player.act(() => windows.flatMap(([name, id]) => [...pathsOf(id)].map((path) => ({ name, id, path }))))
  places.sort((a, b) => Number(early.includes(b.id)) - Number(early.includes(a.id)))
  const stale: string[] = []
  for (const { name, id, path } of places) {
    const window = await see(id, path)
    await change(host, player)
    // Some pages send another request after an answer.
    for (let i = 0; i < 2; i++) await player.answered()
    if (!window || window.released) continue
    const open = player.act(() => textsIn(window))
    const anew = await see(id, path)
    const wanted = player.act(() => anew && textsIn(anew))
    const old = open.filter((text, i) => text !== wanted?.[i])
    if (old.length) stale.push(`${name} ${path}: ${old}`)
  }
  player.act(() => app.layerManager.closeAllPanels())
  expect(stale).toEqual([])
})
