import { beforeEach, expect, it, vi } from 'vitest'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { ItemUseRequest } from '../../src/net/bag/bagMessages'
import { PlayerNoticeAnswer } from '../../src/net/notice/playerNoticeMessages'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { give, growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { NoticeKind } from './notices'

/** A chest for the first purchase. */
const CHEST = 270_001
/** An item that turns into a random pattern. */
const PATTERN = 401_004
const PILL = 140_147
/** Seconds until neighbours have killed the bosses. */
const UNTIL_KILLED = 121
/** Seconds until even the last boss is back. */
const UNTIL_BACK = 600

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
})

/** Returns the values of the next notice of this kind. */
async function nextNotice(kind: number) {
  for (;;) {
    const [id, ...values] = (await visitor.next(PlayerNoticeAnswer)).params
    if (id && 'value' in id && id.value === kind) return values.map((param) => 'value' in param && param.value)
  }
}
function use(templateId: number) {
  give(role, templateId)
  const item = bagOf(role)
    .in(BAGTYPE.main)
    .find((item) => item.templateId === templateId)
  visitor.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count: 1 })
}

it('announces a rare find to all players, but neither a second one at once nor the sure contents of a chest', async () => {
  vi.spyOn(host.realm, 'random').mockReturnValue(0.99)
  for (const templateId of [CHEST, PATTERN, PATTERN]) use(templateId)
  expect(await nextNotice(NoticeKind.find)).toMatchObject([{ roleName: '云中鹤' }, '随机龙纹', { templateId: 402_106 }])
  await visitor.settled()
  expect(visitor.count(PlayerNoticeAnswer)).toBe(0)
})

it('tells a player which level an item requires', async () => {
  use(PILL)
  expect(await nextNotice(NoticeKind.tooLow)).toEqual([50])
})

it('tells a player of the right level that the strongest boss of a map is back', async () => {
  growTo(role, 230)
  host.passSeconds(UNTIL_KILLED)
  host.passSeconds(UNTIL_BACK)
  expect(await nextNotice(NoticeKind.bossBack)).toEqual(['大元帅', '首领巢穴'])
})
