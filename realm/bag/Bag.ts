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

/** Slots in bags that have the same size for every role. */
const DEFAULT_SIZE = 100
/** A message could not hold all items of a player who keeps many. */
const ITEMS_PER_MESSAGE = 300

let lastId = 0

/**
 * Everything that a role owns and wears. Other features add and remove items:
 *
 *     const bag = bagOf(player.role)
 *     if (bag.take(stoneId, 3)) bag.give(gemId, 1)
 *     bag.send(player)
 */
export class Bag {
  readonly items = new Map<number, IdentifiedItem>()
  /** Ids of changed items that were not sent to the player yet. */
  private readonly news = new Set<number>()

  constructor(private readonly role: Role) {}

  /** Sends all changes since the last call. */
  send(player: Player, getType: number = ITEMGETTYPE.ItemCommonUpdate) {
    const items = [...this.news].map((id) => {
      const item = this.items.get(id)
      return { id, change: item && { getType, ...item } }
    })
    this.news.clear()
    while (items.length) player.send(BagItemsAnswer, { items: items.splice(0, ITEMS_PER_MESSAGE) })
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
  /** Returns the worn piece of this category: from the role, its mount or its partner. */
  worn(category: number) {
    return this.in(wornBagOf(category)).find((item) => this.templateOf(item)?.category === category)
  }
  /** Returns the number of free slots. */
  room(bagType: number) {
    const isByRole = bagType === BAGTYPE.main || bagType === BAGTYPE.warehouse
    const size =
      bagType === BAGTYPE.treasure ? TREASURE_BAG_SIZE : isByRole ? this.role.warehouseCapacity : DEFAULT_SIZE
    return size - this.in(bagType).length
  }

  // Adding and removing

  /**
   * Adds items, filling up existing stacks first. Returns false and adds nothing if there is not enough room. Equipment
   * gets random lines unless `rollProperties` is given.
   */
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
  /** Whether there is room for all these items together, each in its own bag. */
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
  /** Bound and unbound items never share a stack. */
  private openStacks(template: ItemTemplateInfo, isBound: boolean, bagType: number = bagTypeOf(template.category)) {
    return this.in(bagType).filter(
      (item) => item.templateId === template.templateId && item.isBound === isBound && item.count < stackOf(template),
    )
  }
  /** Adds the item as a new stack. */
  put(templateId: number, values: Partial<IdentifiedItem> & { bagType: number }) {
    const item = this.make(templateId, { cellIndex: this.freeCell(values.bagType), ...values })
    this.items.set(item.id, item)
    this.touch(item)
    return item
  }
  /** Creates an item without adding it to a bag. */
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
  /** Picks random lines: as many as this type of equipment has. */
  private roll(templateId: number) {
    const template = this.templateOf({ templateId })
    if (!(template instanceof EquipTemplateInfo)) return []
    const [, , count] = template.effectParams
    return this.role.realm.shuffle(template.fakeRolls[0] ?? []).slice(0, count)
  }

  /** Returns how many of these are in the main bag. */
  count(templateId: number) {
    return sumOf(this.in(BAGTYPE.main), (item) => (item.templateId === templateId ? item.count : 0))
  }
  /**
   * Removes items from the main bag: bound or unbound ones first if `isBound` is given. Returns false and removes
   * nothing if there are not enough.
   */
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
  /** Each row is an item id and its count. */
  hasAll(rows: readonly (readonly number[])[]) {
    return rows.every(([templateId = 0, count = 0]) => this.count(templateId) >= count)
  }
  /** Whether the main bag holds any of these items bound. */
  hasBound(rows: readonly (readonly number[])[]) {
    return this.in(BAGTYPE.main).some((item) => item.isBound && rows.some(([id]) => id === item.templateId))
  }
  /** Removes all of these, or nothing if one is missing. */
  takeAll(rows: readonly (readonly number[])[], isBound?: boolean) {
    if (!this.hasAll(rows)) return false
    for (const [templateId = 0, count = 0] of rows) this.take(templateId, count, isBound)
    return true
  }
  /** Leaves `count` unchanged when the whole stack is removed, because callers may put the item elsewhere. */
  remove(item: IdentifiedItem, count = item.count) {
    if (count < item.count) item.count -= count
    else this.items.delete(item.id)
    this.touch(item)
  }

  // Moving and sorting

  move(item: IdentifiedItem, bagType: number) {
    item.cellIndex = this.freeCell(bagType)
    item.bagType = bagType
    this.touch(item)
  }
  /** Sorts by category, without gaps. */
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
  /** Merges equal stacks up to the maximum size. */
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
/** Whether this role can use or wear the item. High stages of equipment also need a career level. */
export const canUse = ({ career, level, careerLevel = Infinity }: User, template: ItemTemplateInfo) =>
  (!template.career || template.career === career) &&
  template.useLevel <= level &&
  (!CATEGORYTYPE.isEquipCategory(template.category) || (template.effectParams[3] ?? 0) <= careerLevel)

const stackOf = ({ maxCount }: ItemTemplateInfo) => Math.max(1, maxCount)

/** Returns the bag for an item that is not worn. */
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
