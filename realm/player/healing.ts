import { MS } from '../../src/core/utils/times'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { Battlefield } from '../war/Battlefield'

/** The item category of food and pills that restore life. */
const HEALING = 2001
/** Milliseconds of pause for each percent of life, so that no supply of food makes a player unbeatable. */
const PAUSE_PER_PERCENT = MS.second / 2

/** In milliseconds: when the role can use healing items again. */
const pauseOf = keepForRoles(() => ({ until: 0 }))

/** Food and pills restore life. */
export function healing(realm: Realm) {
  onUse(realm, HEALING, (player, { template, count }) => heal(player, template, count))
}

/** Uses only as many items as are needed, and returns their number. */
function heal(player: Player, { effectParams: [percent = 0] }: ItemTemplateInfo, count: number) {
  const sceneRole = sceneRoleOf(player.role)
  const pause = pauseOf(player.role)
  const now = player.role.realm.now()
  const wait = Math.ceil((pause.until - now) / MS.second)
  const missing = sceneRole.maxHp - sceneRole.hp
  if (sceneRole.isDead) return refuse(player, '复活之后才能服用')
  if (sceneRole.scene instanceof Battlefield) return refuse(player, '比武场上不能服药')
  if (!missing) return refuse(player, '生命已满，不必服用')
  if (wait > 0) return refuse(player, `药力未散，${wait}秒后再服`)
  const portion = (sceneRole.maxHp * percent) / 100
  const used = Math.min(count, Math.ceil(missing / portion))
  pause.until = now + percent * used * PAUSE_PER_PERCENT
  sceneRole.restoreLife(portion * used)
  sceneRole.sendHp()
  return used
}
