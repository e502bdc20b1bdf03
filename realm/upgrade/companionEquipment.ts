import { BAGTYPE } from '../../src/data/bag/BagType'
import type { HorseStrengthenTemplateInfo } from '../../src/data/tables/HorseStrengthenTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { PROPERTYTYPE } from '../../src/data/types/PropertyType'
import {
  HorseStrengthenRequest,
  HorseWearRequest,
  PartnerStrengthenRequest,
  PartnerWearRequest,
  PartnerWornAnswer,
} from '../../src/net/upgrade/upgradeMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { wornBagOf } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'

const { style_Horse, style_Partner } = COMMONSTATICTYPE

type Materials = readonly { id: number; count: number }[]
type RowOf = (level: number) => HorseStrengthenTemplateInfo | undefined

/** The attributes of each piece: its own, its random lines, and those from strengthening. */
onGrow((role) => {
  const bag = bagOf(role)
  const piecesOf = (type: number, bagType: number) =>
    bag.in(bagType).flatMap((item) => {
      const { category = 0, baseProperties = [] } = bag.templateOf(item) ?? {}
      const row = role.realm.templates.horseStrengthenTemplateList.getTempInfo(type, item.qhLevel)
      return [...baseProperties, ...item.rollProperties, ...(row?.getPropertyByCategoryId(category) ?? [])]
    })
  return [...piecesOf(style_Horse, BAGTYPE.horseWorn), ...piecesOf(style_Partner, BAGTYPE.partnerWorn)]
})

/** Mounts and partners wear equipment of their own, which is strengthened by using up other pieces. */
export function companionEquipment(realm: Realm) {
  const { horseStrengthenTemplateList, partnerBreakTemplateList } = realm.templates
  const horseRow: RowOf = (level) => horseStrengthenTemplateList.getHorseTempInfo(level)
  const partnerRow: RowOf = (level) => horseStrengthenTemplateList.getPartnerTempInfo(level)

  realm.on(HorseWearRequest, (player, { itemId }) => {
    if (wear(player, itemId, BAGTYPE.horse)) sendAttributes(player)
  })
  realm.on(PartnerWearRequest, (player, { itemId }) => {
    const change = wear(player, itemId, BAGTYPE.partner)
    if (!change) return
    const { item, before } = change
    if (before && before.progress > item.progress) passProgress(player, before, item)
    sendAttributes(player)
  })
  const passProgress = (player: Player, before: IdentifiedItem, item: IdentifiedItem) => {
    Object.assign(item, { progress: before.progress, qhLevel: before.qhLevel })
    Object.assign(before, { progress: 0, qhLevel: 0 })
    const bag = bagOf(player.role)
    bag.touch(item)
    bag.touch(before)
    bag.send(player)
    player.send(PartnerWornAnswer, {})
  }

  realm.on(HorseStrengthenRequest, (player, { itemId, materials }) => {
    const piece = findWorn(player, itemId, BAGTYPE.horseWorn)
    if (!piece || !horseRow(piece.qhLevel + 1)) return
    piece.progress += useUp(player, materials, BAGTYPE.horse)
    raiseLevel(piece, horseRow)
    finish(player, piece)
  })
  realm.on(PartnerStrengthenRequest, (player, { itemId, isBreakthrough, materials }) => {
    const piece = findWorn(player, itemId, BAGTYPE.partnerWorn)
    const next = piece && partnerRow(piece.qhLevel + 1)
    if (!piece || !next) return
    if (!isBreakthrough) piece.progress += useUp(player, materials, BAGTYPE.partner)
    else if (piece.progress >= next.allExp && breakThrough(player, piece, materials)) piece.qhLevel++
    raiseLevel(piece, partnerRow, (level) => partnerBreakTemplateList.getItem(level) !== undefined)
    finish(player, piece)
  })

  /** Uses up exactly the pieces that the next level requires, by quality and stars. */
  function breakThrough(player: Player, piece: IdentifiedItem, materials: Materials) {
    const bag = bagOf(player.role)
    const category = bag.templateOf(piece)?.category ?? 0
    const row = partnerBreakTemplateList.getItem(piece.qhLevel + 1)
    const needs = row?.breakItems[category - CATEGORYTYPE.PARTNER_MOE] ?? []
    const offered = [...new Set(materials.map(({ id }) => id))].flatMap((id) => bag.find(id) ?? [])
    const isLike = ({ item, template }: (typeof offered)[number], [quality, stars]: readonly number[]) =>
      item.bagType === BAGTYPE.partner &&
      template.category === category &&
      template.quality === quality &&
      starsOf(item) === stars
    const used: IdentifiedItem[] = []
    for (const need of needs) {
      const match = offered.find((offer) => !used.includes(offer.item) && isLike(offer, need))
      if (!match) return false
      used.push(match.item)
    }
    for (const item of used) bag.remove(item)
    return row !== undefined
  }
}

const starsOf = ({ rollProperties }: IdentifiedItem) =>
  rollProperties.filter(({ id }) => PROPERTYTYPE.isPartnerStarProperty(id)).length

function wear(player: Player, itemId: number, bagType: number) {
  const bag = bagOf(player.role)
  const found = bag.find(itemId)
  if (found?.item.bagType !== bagType || !CATEGORYTYPE.isTotalEquip(found.template.category)) return undefined
  const { item, template } = found
  const before = bag.worn(template.category)
  bag.move(item, wornBagOf(template.category))
  if (before) bag.move(before, bagType)
  bag.send(player)
  return { item, before }
}

function findWorn(player: Player, itemId: number, bagType: number) {
  const piece = bagOf(player.role).items.get(itemId)
  return piece?.bagType === bagType ? piece : undefined
}

/** Returns the gained experience. */
function useUp(player: Player, materials: Materials, bagType: number) {
  const bag = bagOf(player.role)
  let experience = 0
  for (const { id, count } of materials) {
    const found = bag.find(id)
    if (found?.item.bagType !== bagType || count <= 0 || count > found.item.count) continue
    experience += found.template.smelterExp * count
    bag.remove(found.item, count)
  }
  return experience
}

/** Raises the level as far as the experience allows, but stops before a level that needs a breakthrough. */
function raiseLevel(piece: IdentifiedItem, rowOf: RowOf, isStopped = (_level: number) => false) {
  const canRise = () => {
    const next = rowOf(piece.qhLevel + 1)
    return next !== undefined && piece.progress >= next.allExp && !isStopped(next.level)
  }
  while (canRise()) piece.qhLevel++
}

function finish(player: Player, piece: IdentifiedItem) {
  const bag = bagOf(player.role)
  bag.touch(piece)
  bag.send(player)
  sendAttributes(player)
}
