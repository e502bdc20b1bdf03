import { TITLE_ITEMS } from '../../src/data/tables/VipTemplateList'
import { type Reward, sendMail } from '../mail/sendMail'
import { neighbourOf } from '../neighbours/neighbours'
import type { Role } from '../Role'

/** Titles that players compete for. */
export const RankedTitle = { power: 1, contest: 2, recharge: 3, sports: [47, 48, 49], pavilion: 51 } as const

/** Returns the item that gives a title. */
export const titleItem = (id: number): Reward => ({ templateId: id + TITLE_ITEMS, count: 1, isBound: true })

/** Mails a player a reward for coming first. */
export function mailHonour(role: Role, title: string, content: string, items: readonly Reward[]) {
  if (!neighbourOf(role)) sendMail(role, { title, content, items })
}
