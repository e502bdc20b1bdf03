import { languageTexts } from '../../src/data/language/languageTexts'
import type { SensitiveWordFilter } from '../../src/data/words/SensitiveWordFilter'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { readWords } from '../readTemplates'

let words: SensitiveWordFilter | undefined

/** Returns why a role or guild cannot have this name, or `undefined`. */
export function refuseName(name: string) {
  words ??= readWords()
  const core = coreOf(name)
  const fault =
    words.getNameFault(name) ??
    (isPlain(name) ? undefined : 'start.loginTips8') ??
    // Also find forbidden words that are split by dots, or written in capitals or without them.
    words.getNameFault(core) ??
    words.getNameFault(core.toUpperCase())
  return fault && languageTexts[fault]
}
/** Rejects letters that are invisible or look like others, because they could imitate another player's name. */
const isPlain = (name: string) => /^[\p{Unified_Ideograph}A-Za-z0-9·]+$/u.test(name) && name === name.normalize('NFKC')

/** Returns what players remember of a name: without dots and capitals. */
const coreOf = (name: string) => name.replaceAll('·', '').toLowerCase()
/** Whether players could mistake one name for the other. */
export const isAlike = (one: string, other: string) => coreOf(one) === coreOf(other)

/**
 * Like `refuseName`, for roles. Players of all servers meet, so a name can be used again only by the same account on
 * another server.
 */
export function refuseNickName({ roles }: Realm, own: Pick<Role, 'account' | 'serverId'>, nickName: string) {
  const refusal = refuseName(nickName)
  if (refusal) return refusal
  // A role may change the dots and capitals of its own name.
  const namesakes = [...roles.values()].filter((role) =>
    role === own ? role.roleName === nickName : isAlike(role.roleName, nickName),
  )
  const isTaken = namesakes.some(({ account, serverId }) => account !== own.account || serverId === own.serverId)
  return isTaken ? '该名称已被使用' : undefined
}
