import { sumOf } from '../../src/core/utils/lists'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { TREASURE_BAG_SIZE } from '../../src/data/vip/TreasureHuntInfo'
import { BagItemsAnswer } from '../../src/net/bag/bagMessages'
import { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import type { Player } from '../Player'
import type { Role } from '../Role'

/** For bags that have the same size for every role. */
const USUAL_SIZE = 100

let lastId = 0

/**
 * Everything that a role has and wears. Other features give and take:
 *
 *     const bag = bagOf(player.role)
 *     if (bag.take(stoneId, 3)) bag.give(gemId, 1)
 *     bag.tell(player)
 */
export class Bag {
  readonly items = new Map<number, IdentifiedItem>()
  /** Ids of items whose changes the player has not been told yet. */
  private readonly news = new Set<number>()

  constructor(private readonly role: Role) {}

  /** Sends what has changed. */
  tell(player: Player, getType: number = ITEMGETTYPE.ItemCommonUpdate) {
    const items = [...this.news].map((id) => {
      const item = this.items.get(id)
      return { id, change: item && { getType, ...item } }
    })
    this.news.clear()
    if (items.length) player.send(BagItemsAnswer, { items })
  }
  touch({ id }: IdentifiedItem) {
    this.news.add(id)
  }

  templateOf({ templateId }: { templateId: number }) {
    return this.role.realm.templates.itemTemplateList.records.get(templateId)
  }
  find(id: number) {
    const item = this.items.get(id)
    const template = item && this.templateOf(item)
    return template && { item, template }
  }
  in(bagType: number) {
    return [...this.items.values()].filter((item) => item.bagType === bagType)
  }
  /** The worn piece of a category, be it on the role, its mount or its partner. */
  worn(category: number) {
    return this.in(wornBagOf(category)).find((item) => this.templateOf(item)?.category === category)
  }
  /** How many cells are free. */
  room(bagType: number) {
    const isByRole = bagType === BAGTYPE.main || bagType === BAGTYPE.warehouse
    const size = bagType === BAGTYPE.treasure ? TREASURE_BAG_SIZE : isByRole ? this.role.warehouseCapacity : USUAL_SIZE
    return size - this.in(bagType).length
  }

  // Giving and taking

  /** Fills up stacks first. Returns whether there was room; if not, nothing is given. Equipment is rolled, unless its lines are known. */
  give(templateId: number, count: number, isBound = false, rollProperties?: IdentifiedItem['rollProperties']) {
    const template = this.templateOf({ templateId })
    if (!template || !this.hasRoomFor([{ templateId, count, isBound }])) return false
    const bagType = bagTypeOf(template.category)
    const most = stackOf(template)
    let left = count
    for (const stack of this.openStacks(template, isBound)) {
      const added = Math.min(left, most - stack.count)
      stack.count += added
      left -= added
      if (added) this.touch(stack)
    }
    for (; left > 0; left -= most) {
      const known = rollProperties && { rollProperties: [...rollProperties] }
      this.put(templateId, { isBound, bagType, count: Math.min(left, most), ...known })
    }
    return true
  }
  /** Whether there is room for all of these, each in its own bag. */
  hasRoomFor(items: readonly { templateId: number; count: number; isBound?: boolean }[]) {
    const cells = new Map<number, number>()
    for (const { templateId, count, isBound = false } of items) {
      const template = this.templateOf({ templateId })
      if (!template) continue
      const bagType = bagTypeOf(template.category)
      const most = stackOf(template)
      const free = sumOf(this.openStacks(template, isBound), (stack) => most - stack.count)
      cells.set(bagType, (cells.get(bagType) ?? 0) + Math.max(0, Math.ceil((count - free) / most)))
    }
    return [...cells].every(([bagType, needed]) => needed <= this.room(bagType))
  }
  /** What is bound never lies with what can be traded. */
  private openStacks(template: ItemTemplateInfo, isBound: boolean, bagType: number = bagTypeOf(template.category)) {
    return this.in(bagType).filter(
      (item) => item.templateId === template.templateId && item.isBound === isBound && item.count < stackOf(template),
    )
  }
  /** Adds a stack of its own. */
  put(templateId: number, values: Partial<IdentifiedItem> & { bagType: number }) {
    const item = this.make(templateId, { cellIndex: this.freeCell(values.bagType), ...values })
    this.items.set(item.id, item)
    this.touch(item)
    return item
  }
  /** Makes an item that lies in no bag yet. */
  make(templateId: number, values: Partial<IdentifiedItem>) {
    const template = this.templateOf({ templateId })
    return new IdentifiedItem({
      id: ++lastId,
      cellIndex: 0,
      templateId,
      bagType: BAGTYPE.main,
      isBound: false,
      count: 1,
      suitLv: 0,
      qhLevel: 0,
      progress: 0,
      stageOrQuality:
        template instanceof EquipTemplateInfo ? (template.effectParams[0] ?? 1) : (template?.quality ?? 1),
      level: 1,
      expireTime: template?.expireTime ? this.role.realm.seconds + template.expireTime : 0,
      rollProperties: this.roll(templateId),
      jiLianProperty: [],
      ...values,
    })
  }
  /** Picks as many of the possible lines as this kind of equipment has. */
  private roll(templateId: number) {
    const template = this.templateOf({ templateId })
    if (!(template instanceof EquipTemplateInfo)) return []
    const [, , count] = template.effectParams
    return this.role.realm.shuffle(template.fakeRolls[0] ?? []).slice(0, count)
  }

  /** In the main bag. */
  count(templateId: number) {
    return sumOf(this.in(BAGTYPE.main), (item) => (item.templateId === templateId ? item.count : 0))
  }
  /** From the main bag, bound ones or free ones first if that matters. Returns whether there was enough; if not, nothing is taken. */
  take(templateId: number, count: number, isBound?: boolean) {
    if (this.count(templateId) < count) return false
    let left = count
    const stacks = this.in(BAGTYPE.main).filter((item) => item.templateId === templateId)
    if (isBound !== undefined) stacks.sort((a, b) => Number(b.isBound === isBound) - Number(a.isBound === isBound))
    for (const item of stacks) {
      const taken = Math.min(left, item.count)
      if (taken > 0) this.remove(item, taken)
      left -= taken
    }
    return true
  }
  /** Each row holds an item and its count. */
  hasAll(rows: readonly (readonly number[])[]) {
    return rows.every(([templateId = 0, count = 0]) => this.count(templateId) >= count)
  }
  /** Whether some of these are bound. */
  hasBound(rows: readonly (readonly number[])[]) {
    return this.in(BAGTYPE.main).some((item) => item.isBound && rows.some(([id]) => id === item.templateId))
  }
  /** All or nothing. */
  takeAll(rows: readonly (readonly number[])[], isBound?: boolean) {
    if (!this.hasAll(rows)) return false
    for (const [templateId = 0, count = 0] of rows) this.take(templateId, count, isBound)
    return true
  }
  /** What leaves as a whole stays as it is, since it may lie somewhere else from now on. */
  remove(item: IdentifiedItem, count = item.count) {
    if (count < item.count) item.count -= count
    else this.items.delete(item.id)
    this.touch(item)
  }

  // Places

  move(item: IdentifiedItem, bagType: number) {
    item.cellIndex = this.freeCell(bagType)
    item.bagType = bagType
    this.touch(item)
  }
  /** By kind, without gaps. */
  sort(bagType: number) {
    this.join(bagType)
    const keysOf = (item: IdentifiedItem) => [this.templateOf(item)?.category ?? 0, item.templateId, -item.count]
    const items = this.in(bagType).map((item) => ({ item, keys: keysOf(item) }))
    items.sort((a, b) => a.keys.reduce((order, key, i) => order || key - (b.keys[i] ?? 0), 0))
    for (const [cellIndex, { item }] of items.entries()) {
      item.cellIndex = cellIndex
      this.touch(item)
    }
  }
  /** Equal stacks become one, as far as it may grow. */
  private join(bagType: number) {
    for (const item of this.in(bagType)) {
      const template = this.templateOf(item)
      const stack = template && this.openStacks(template, item.isBound, bagType).find(({ id }) => id < item.id)
      if (!stack) continue
      const moved = Math.min(item.count, stackOf(template) - stack.count)
      this.remove(item, moved)
      stack.count += moved
      this.touch(stack)
    }
  }
  private freeCell(bagType: number) {
    const taken = new Set(this.in(bagType).map(({ cellIndex }) => cellIndex))
    let cell = 0
    while (taken.has(cell)) cell++
    return cell
  }
}

type User = Pick<Role, 'career' | 'level'> & Partial<Pick<Role, 'careerLevel'>>
/** Whether somebody like this can use or wear it; the last stages of equipment take a career level each. */
export const canUse = ({ career, level, careerLevel = Infinity }: User, template: ItemTemplateInfo) =>
  (!template.career || template.career === career) &&
  template.useLevel <= level &&
  (!CATEGORYTYPE.isEquipCategory(template.category) || (template.effectParams[3] ?? 0) <= careerLevel)

const stackOf = ({ maxCount }: ItemTemplateInfo) => Math.max(1, maxCount)

/** Where such an item lies when nobody wears it. */
export function bagTypeOf(category: number) {
  if (CATEGORYTYPE.isHorseBag(category)) return BAGTYPE.horse
  return CATEGORYTYPE.isPartnerBag(category) ? BAGTYPE.partner : BAGTYPE.main
}
export function wornBagOf(category: number) {
  if (CATEGORYTYPE.isHorseEquip(category)) return BAGTYPE.horseWorn
  return CATEGORYTYPE.isPartnerEquip(category) ? BAGTYPE.partnerWorn : BAGTYPE.worn
}
const wornBags: readonly number[] = [BAGTYPE.worn, BAGTYPE.horseWorn, BAGTYPE.partnerWorn]
export const isWornBag = (bagType: number) => wornBags.includes(bagType)
