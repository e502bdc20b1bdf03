import { SECONDS } from '../../src/core/utils/times'
import { FashionItemInfo } from '../../src/data/fashion/FashionItemInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { FashionTypeRecord, FashionUpdateAnswer, FashionWearAnswer } from '../../src/net/fashion/fashionMessages'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import { keepForRoles, type Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'

const { style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword } = COMMONSTATICTYPE
const { style_Garniture, style_Partner, style_Dog, style_Footprint } = COMMONSTATICTYPE
const STYLES: readonly number[] = [
  style_Fashion,
  style_ShenBing,
  style_Horse,
  style_Cloak,
  style_Sword,
  style_Garniture,
  style_Partner,
  style_Dog,
  style_Footprint,
]

/** The looks of a role by style type. */
export const looksOf = keepForRoles(
  (role) =>
    new Map(
      STYLES.map((type) => {
        const fashionItems = firstOf(role, type)
        return [type, new FashionTypeRecord({ type, wornFashionId: 0, fashionItems })]
      }),
    ),
)
/** Returns the first clothes of a new role. */
function firstOf({ realm, career }: Role, type: number) {
  const { initRoleFashionIdList, records } = realm.templates.fashionTemplateList
  const looks = initRoleFashionIdList.flatMap((id) => records.get(id) ?? [])
  return looks
    .filter((look) => look.type === type && look.careerSexType === career)
    .map(({ templateId }) => new FashionItemInfo({ templateId, star: 0, endTime: 0 }))
}

export const findLook = (role: Role, type: number, templateId: number) =>
  looksOf(role)
    .get(type)
    ?.fashionItems.find((item) => item.templateId === templateId)

/** Returns the attributes from all looks of a type, worn or not. */
export function looksGrow(role: Role, type: number) {
  const { fashionUpTemplateList } = role.realm.templates
  const looks = looksOf(role).get(type)?.fashionItems ?? []
  return looks.flatMap(({ templateId, star }) => fashionUpTemplateList.getItem(templateId, star)?.attr ?? [])
}
onGrow((role) => STYLES.flatMap((type) => looksGrow(role, type)))

/**
 * Adds a star, or the look itself if it is new. Some looks expire after a number of days that their token specifies;
 * each star extends the time.
 */
export function raiseLook(player: Player, type: number, templateId: number) {
  const looks = looksOf(player.role).get(type)
  if (!looks) return
  const known = findLook(player.role, type, templateId)
  const item = known ?? new FashionItemInfo({ templateId, star: 0, endTime: 0 })
  if (known) known.star++
  else looks.fashionItems.push(item)
  const { fashionTemplateList, itemTemplateList } = player.role.realm.templates
  const token = itemTemplateList.records.get(Number(fashionTemplateList.records.get(templateId)?.icon))
  const [, , days = 0] = token?.effectParams ?? []
  if (days) item.endTime = Math.max(item.endTime, player.role.realm.seconds) + days * SECONDS.day
  player.send(FashionUpdateAnswer, { type, item })
  sendAttributes(player)
  // No window lists footprints, so wear them at once.
  if (type === style_Footprint) wearLook(player, type, templateId)
}

/** Gives a look that can be gained only once. */
export function gainLook(player: Player, templateId: number) {
  const { realm } = player.role
  const look = realm.templates.fashionTemplateList.records.get(templateId)
  if (look && !findLook(player.role, look.type, templateId)) raiseLook(player, look.type, templateId)
}

export function wearLook(player: Player, type: number, templateId: number) {
  const looks = looksOf(player.role).get(type)
  if (!looks || !findLook(player.role, type, templateId)) return
  looks.wornFashionId = templateId
  dress(player.role, type, templateId)
  player.send(FashionWearAnswer, { type, templateId })
}

/** Changes what others see of the role. */
export function dress(role: Role, slot: number, templateId: number) {
  role.styles.set(slot, templateId)
  sceneRoleOf(role).sendStyle()
}
