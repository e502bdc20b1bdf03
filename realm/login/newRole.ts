import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import type { RoleCreateRequest } from '../../src/net/common/commonMessages'
import { sendMail } from '../mail/sendMail'
import { itemNamed } from '../named'
import type { Player } from '../Player'
import { grow } from '../player/growth'
import { newPlayer } from '../player/newPlayer'
import { onRise } from '../player/onRise'
import type { Realm } from '../Realm'
import { Role } from '../Role'
import { codeHintFor } from '../welfare/gifts'
import { growUp } from './growUp'
import { refuseNickName } from './names'

const { CAREER1, CAREER2, CAREER3 } = CAREERSEXTYPE
const careers = [CAREER1, CAREER2, CAREER3] as number[]
const LETTER_LEVEL = 5
/** Roles are never deleted, and too many would fill the memory. */
const MAX_ROLES = 10_000

/** Returns why the player cannot create this role, or `undefined`. */
export function refuseRole(realm: Realm, player: Player, { nickName, career }: RoleCreateRequest) {
  if (realm.roles.size >= MAX_ROLES) return '服务器角色已满'
  const refusal = refuseNickName(realm, player, nickName)
  if (refusal) return refusal
  const { account, serverId } = player
  const others = [...realm.roles.values()].filter((role) => role.serverId === serverId)
  if (others.some((role) => role.account === account)) return '您在该服务器已有角色'
  if (!careers.includes(career)) return '请选择职业'
  return undefined
}

export function makeRole(realm: Realm, { account, serverId }: Player, { nickName, career }: RoleCreateRequest) {
  const record = newPlayer(account, serverId, nickName, career)
  const role = new Role(realm, realm.roles.size + 1, realm.seconds - realm.initialAge, record)
  realm.roles.set(role.roleId, role)
  if (realm.isGrown) growUp(role)
  grow(role)
  return role
}

/** The first letter arrives when the story mentions it, because a guide then shows how to take its attachments. */
onRise(({ role }, levelBefore) => {
  if (levelBefore >= LETTER_LEVEL || role.level < LETTER_LEVEL) return
  const pills = { templateId: itemNamed(role.realm, '小还丹'), count: 5, isBound: true }
  sendMail(role, { title: '初入江湖', content: `少侠，幸会！${codeHintFor(role)}`, items: [pills] })
})
