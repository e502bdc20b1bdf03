import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { SystemOpenRequest } from '../../src/net/upgrade/upgradeMessages'
import { gainLook, wearLook } from '../fashion/looks'
import type { Player } from '../Player'
import { sendAttributes } from '../player/growth'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { cloakAndSheath } from './cloakAndSheath'
import { openedOf } from './feeding'
import { mount } from './mount'
import { partner } from './partner'

export interface UpgradeSystem {
  /** The id in the cost table of the level at which it opens. */
  levelRow: number
  /** Sends the system's state to the player. */
  send(player: Player): void
  /** Returns the items that level it up. */
  foodOf(player: Player): readonly number[]
}

/** The number of each item that a new system comes with. */
const FIRST_FOOD = 50
const FIRST_PILLS = 3

/** Opens the upgrade systems of a role. Each comes with a look and some food. */
export function upgradeSystems(realm: Realm) {
  const { costTemplateList, horseNeidanTemplateList } = realm.templates
  const systems: Record<number, UpgradeSystem> = {
    [COMMONSTATICTYPE.style_Horse]: mount(realm),
    [COMMONSTATICTYPE.style_Partner]: partner(realm),
    ...cloakAndSheath(realm),
  }

  realm.onEnter((player) => {
    for (const type of openedOf(player.role)) systems[type]?.send(player)
  })

  realm.on(SystemOpenRequest, (player, { type }) => {
    const { role } = player
    const system = systems[type]
    if (!system || openedOf(role).has(type)) return
    if (role.level < costTemplateList.getValue(system.levelRow)) return
    openedOf(role).add(type)
    const lookId = CAREERSEXTYPE.getDefaulFashionId(role.career, type)
    gainLook(player, lookId)
    wearLook(player, type, lookId)
    const pills = horseNeidanTemplateList.getTypeList(type) ?? []
    reward(player, [
      ...system.foodOf(player).map((templateId) => ({ templateId, count: FIRST_FOOD })),
      ...pills.map(({ templateId }) => ({ templateId, count: FIRST_PILLS })),
    ])
    system.send(player)
    sendAttributes(player)
  })
}
