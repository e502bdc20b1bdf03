import { MS } from '../../src/core/utils/times'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { announce, linkTo, NoticeKind } from '../chat/notices'
import type { Player } from '../Player'
import { keepForRoles } from '../Role'
import { bagOf } from './bagOf'

/** Finds of this quality and above are announced to all players. */
const RARE = 6
/** Milliseconds between two announced finds of a player. */
const PAUSE = 10 * MS.second
const announcedOf = keepForRoles(() => ({ time: Number.NEGATIVE_INFINITY }))

/** Announces the best of the items that the player has got by chance from opening something. */
export function announceFind({ role }: Player, opened: ItemTemplateInfo, templateIds: readonly number[]) {
  const { realm } = role
  const bag = bagOf(role)
  const qualityOf = (templateId: number) => bag.templateOf({ templateId })?.quality ?? 0
  const [best = 0] = templateIds.toSorted((a, b) => qualityOf(b) - qualityOf(a))
  const announced = announcedOf(role)
  if (qualityOf(best) < RARE || realm.now() - announced.time < PAUSE) return
  announced.time = realm.now()
  const find = { type: NoticeValue.item, value: bag.make(best, {}) }
  announce(realm.playersInGame, NoticeKind.find, linkTo(role), { type: NoticeValue.text, value: opened.name }, find)
}
