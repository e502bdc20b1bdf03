import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'

/** Returns the role's amount of each currency and each item. */
export function holdingsOf(role: Role) {
  const holdings = new Map<string, number>(Object.entries(role.money)).set('exp', role.exp)
  for (const { templateId, count } of bagOf(role).items.values()) {
    holdings.set(`item ${templateId}`, (holdings.get(`item ${templateId}`) ?? 0) + count)
  }
  return holdings
}
