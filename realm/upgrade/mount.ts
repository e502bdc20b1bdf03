import { HORSE_LEVELS } from '../../src/data/tables/HorseTemplateList'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { HorseInfoAnswer, HorseLevelUpRequest, HorsePillRequest } from '../../src/net/upgrade/upgradeMessages'
import { gainLook, looksOf, wearLook } from '../fashion/looks'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { feed, ifOpened, openedOf, pillsGrow, usePill } from './feeding'
import type { UpgradeSystem } from './upgradeSystems'

const { style_Horse } = COMMONSTATICTYPE

export const mountOf = keepForRoles(({ realm }) => {
  const [first] = realm.templates.horseTemplateList.records.values()
  return { stage: first?.stage ?? 0, level: first?.level ?? 0, experience: 0, neidanList: new Map<number, number>() }
})
/** Counts the levels of all stages. 0 = no mount. */
export function mountLevelOf(role: Role) {
  const { stage, level } = mountOf(role)
  return ifOpened(role, style_Horse, stage * HORSE_LEVELS + level)
}

onGrow((role) => {
  const { stage, level, neidanList } = mountOf(role)
  const row = role.realm.templates.horseTemplateList.getItem(stage, level)
  return openedOf(role).has(style_Horse) ? [...(row?.baseAttr ?? []), ...pillsGrow(role, style_Horse, neidanList)] : []
})

/** Gives the new look. If the role is riding the mount's own look, it changes at once. */
function changeLook(player: Player, lookId: number) {
  const { role } = player
  const { stage, level } = mountOf(role)
  const before = role.realm.templates.horseTemplateList.getItem(stage, level)?.changeStyle
  gainLook(player, lookId)
  if (looksOf(role).get(style_Horse)?.wornFashionId === before) wearLook(player, style_Horse, lookId)
}

/** The mount levels up and gets a new look at each stage. */
export function mount(realm: Realm): UpgradeSystem {
  const send = (player: Player) => player.send(HorseInfoAnswer, mountOf(player.role))
  const nextOf = ({ role }: Player) => {
    const { stage, level } = mountOf(role)
    return realm.templates.horseTemplateList.getNextItem(stage, level)
  }

  realm.on(HorseLevelUpRequest, (player) => {
    const horse = mountOf(player.role)
    const [foodId = 0, count = 0] = nextOf(player)?.upgradeCost ?? []
    if (!openedOf(player.role).has(style_Horse)) return
    horse.experience += feed(player, foodId, count)
    for (let next = nextOf(player); next && horse.experience >= next.experience; next = nextOf(player)) {
      horse.experience -= next.experience
      if (next.stage > horse.stage) changeLook(player, next.changeStyle)
      horse.stage = next.stage
      horse.level = next.level
    }
    send(player)
    sendAttributes(player)
  })
  realm.on(HorsePillRequest, (player, { templateId }) => {
    if (!usePill(player, style_Horse, mountOf(player.role).neidanList, templateId)) return
    send(player)
    sendAttributes(player)
  })

  return { levelRow: 32, send, foodOf: (player) => nextOf(player)?.upgradeCost.slice(0, 1) ?? [] }
}
