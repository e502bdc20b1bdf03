import { TITLE_ITEMS } from '../../src/data/tables/VipTemplateList'
import { type Reward, sendMail } from '../mail/sendMail'
import { neighbourOf } from '../neighbours/neighbours'
import type { Role } from '../Role'

/** Titles that players fight for. */
export const Fame = { power: 1, contest: 2, recharge: 3, sports: [47, 48, 49], pavilion: 51 } as const

/** The item that brings a title. */
export const titleItem = (id: number): Reward => ({ templateId: id + TITLE_ITEMS, count: 1, isBound: true })

/** Tells players by letter that they are the best, and hands over what it brings. */
export function honour(role: Role, title: string, content: string, items: readonly Reward[]) {
  if (!neighbourOf(role)) sendMail(role, { title, content, items })
}
