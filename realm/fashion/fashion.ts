import { sumsById } from '../../src/core/utils/lists'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { FashionClosetInfo } from '../../src/data/fashion/FashionClosetInfo'
import { RESOLVE_STAR } from '../../src/data/fashion/FashionInfo'
import type { FashionTemplateInfo } from '../../src/data/tables/FashionTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { NAMETYPE } from '../../src/data/types/NameType'
import {
  ClosetResolveRequest,
  ClosetsAnswer,
  ClosetUpgradeRequest,
  FashionActivateRequest,
  FashionLevelUpRequest,
  FashionsAnswer,
  FashionWearRequest,
} from '../../src/net/fashion/fashionMessages'
import { bagOf } from '../bag/bagOf'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import { onGrow, sendAttributes, WHOLE_RATE } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { findLook, looksGrow, looksOf, raiseLook, wearLook } from './looks'

const closetsOf = keepForRoles(() => {
  const types = [COMMONSTATICTYPE.style_Fashion, COMMONSTATICTYPE.style_Garniture]
  return types.map((type) => new FashionClosetInfo({ type, exp: 0, level: 0 }))
})
export const closetOf = (role: Role, type: number) => closetsOf(role).find((closet) => closet.type === type)

/** The last digit of a closet's property id is the attribute that grows; its value is the share in ten-thousandths. */
onGrow((role) =>
  closetsOf(role).flatMap(({ type, level }) => {
    const row = role.realm.templates.fashionClosetTemplateList.getInfoByLevelAndType(level, type)
    const sums = sumsById(looksGrow(role, type))
    return (row?.propertyList ?? []).map((share) => {
      const id = share.id % 10
      return { id, value: Math.floor(((sums.get(id) ?? 0) * share.value) / WHOLE_RATE) }
    })
  }),
)

/** Looks are bought and upgraded star by star with their material. Spare material upgrades the closets. */
export function fashion(realm: Realm) {
  const { fashionTemplateList } = realm.templates
  realm.onEnter((player) => {
    player.send(FashionsAnswer, { types: [...looksOf(player.role).values()] })
    player.send(ClosetsAnswer, { closets: closetsOf(player.role) })
  })
  for (const request of [FashionActivateRequest, FashionLevelUpRequest]) {
    realm.on(request, (player, { templateId }) => buy(player, fashionTemplateList.records.get(templateId)))
  }
  for (const category of [CATEGORYTYPE.FASHION, CATEGORYTYPE.SHENBING]) {
    onUse(realm, category, (player, { template: { templateId } }) => {
      const look = [...fashionTemplateList.records.values()].find(({ icon }) => icon === `${templateId}`)
      buy(player, look)
      // Not used up here, because `buy` has already taken it as payment.
      return false
    })
  }
  realm.on(FashionWearRequest, (player, { type, templateId }) => wearLook(player, type, templateId))
  realm.on(ClosetResolveRequest, resolve)
  realm.on(ClosetUpgradeRequest, (player, { type }) => upgradeCloset(player, type))
}

// Looks

/** Pays for a new look or for its next star. */
function buy(player: Player, look: FashionTemplateInfo | undefined) {
  const { role } = player
  if (!look) return
  const known = findLook(role, look.type, look.templateId)
  const { fashionUpTemplateList } = role.realm.templates
  const price = fashionUpTemplateList.getItem(look.templateId, known ? known.star + 1 : 0)?.upgradeItems ?? []
  const obstacle = findObstacle(role, look)
  if (obstacle) return refuse(player, obstacle)
  if (!price.length) return refuse(player, known ? '已经升到满星' : '坐骑培养到相应阶数，自会现身')
  const bag = bagOf(role)
  if (!bag.takeAll(price)) return refuse(player, '幻化材料不足')
  bag.send(player)
  raiseLook(player, look.type, look.templateId)
}
function findObstacle(role: Role, { careerSexType, changeJobLv, actionNeedCondition, type }: FashionTemplateInfo) {
  if (careerSexType && careerSexType !== role.career) return '职业不符'
  if (changeJobLv > role.careerLevel) return `${NAMETYPE.toChineseNumber(changeJobLv)}转之后才能幻化`
  const missing = actionNeedCondition.find((id) => id && !findLook(role, type, id))
  return missing && `要先有${role.realm.templates.fashionTemplateList.records.get(missing)?.name}`
}

// Closets

/** Turns spare material into experience of the closet. */
function resolve(player: Player, { type, itemIds }: ClosetResolveRequest) {
  const closet = closetOf(player.role, type)
  const bag = bagOf(player.role)
  if (!closet) return
  for (const id of itemIds) {
    const found = bag.find(id)
    if (found?.item.bagType !== BAGTYPE.main || !isSpare(player.role, type, found.item.templateId)) continue
    closet.exp += found.template.smelterExp * found.item.count
    bag.remove(found.item)
  }
  bag.send(player)
  player.send(ClosetsAnswer, { closets: [closet] })
}
/** Whether this is the material of a look that has enough stars. */
function isSpare(role: Role, type: number, templateId: number) {
  const { fashionUpTemplateList } = role.realm.templates
  const finished = looksOf(role)
    .get(type)
    ?.fashionItems.filter(({ star }) => star >= RESOLVE_STAR)
  return finished?.some((look) => {
    const [material] = fashionUpTemplateList.getItem(look.templateId, RESOLVE_STAR)?.upgradeItems ?? []
    return material?.[0] === templateId
  })
}
function upgradeCloset(player: Player, type: number) {
  const closet = closetOf(player.role, type)
  const { fashionClosetTemplateList } = player.role.realm.templates
  const next = closet && fashionClosetTemplateList.getInfoByLevelAndType(closet.level + 1, type)
  if (!closet || !next || closet.exp < next.exp) return
  closet.level++
  player.send(ClosetsAnswer, { closets: [closet] })
  sendAttributes(player)
}
