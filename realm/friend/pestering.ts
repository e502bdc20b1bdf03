import { MS } from '../../src/core/utils/times'
import { keepForRoles, type Role } from '../Role'

const askedAt = keepForRoles(() => new Map<string, number>())

export const TOO_SOON = '刚刚问过对方，请稍后再问'
/** Confirms an invitation to a team or guild. Players who have blocked the sender only seem to be invited. */
export const invitationSentTo = ({ roleName }: Role) => `已邀请${roleName}，请等待答复`

/**
 * Call this before one player sends another a question. Returns false if the same question was sent in the last minute:
 * then do not send it again. Neighbours can be asked any time.
 */
export function tryToAsk(from: Role, to: Role, question: string) {
  if (!from.player || !to.player) return true
  const asked = askedAt(from)
  const key = `${question} ${to.roleId}`
  const now = from.realm.now()
  if (now - (asked.get(key) ?? Number.NEGATIVE_INFINITY) < MS.minute) return false
  asked.set(key, now)
  return true
}
