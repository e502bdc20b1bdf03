import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { print } from '../../core/log'
import { OneRequest } from '../../core/OneRequest'
import { arrayRemoveItem } from '../../core/utils/lists'
import type { PatternMoneyAnswer } from '../../net/forge/forgeMessages'
import { BAGTYPE } from '../bag/BagType'
import type { ItemInfo } from '../items/ItemInfo'
import { PropertyValueInfo } from '../items/PropertyValueInfo'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { GEM_POSITIONS, gemsFor, HIGHEST_GEM, missingForGem, refuseGem } from './gemRules'
import { LongWenInfo } from './LongWenInfo'
import { LONGWENTYPE, LongWenItemInfo, type PatternStack } from './LongWenItemInfo'
import { isRolled, updateXiLianInfos, type XiLianChange, type XiLianPropertyInfo } from './XiLianPropertyInfo'

/** What the player can do with a gem slot and the gems in the bag. */
export const GemState = { nothing: -1, inlay: 1, replace: 3, levelUp: 4 } as const

/** Means "no level" and "no state" in a search for the lowest one. */
const NONE = 999

export const PATTERN_BAG_SIZE = 200
// Types of `LevelAddTemplateInfo`
const GEM_TOTAL = 11
const LOWEST_STAGE = 12
const LOWEST_STRENGTH = 13
const LOWEST_LEVEL = 14
export const FREE_HUNT_INTERVAL = 224
/** Levels per tier of the divine weapon. */
export const WEAPON_TIER = 9

interface PatternStacks {
  type: number
  items: readonly PatternStack[]
}

/**
 * Everything that strengthens the own player's equipment but is not stored with a single piece. Gems and re-rolled
 * lines belong to a category, the divine weapon and the dragon patterns to the player.
 */
export class FurnaceInfo extends EventDispatcher {
  // Pending requests. They stay valid while the window is closed
  readonly gemRequest = new OneRequest()
  readonly suitRequest = new OneRequest()
  readonly xiLianRequest = new OneRequest()
  readonly furnaceRequest = new OneRequest()
  readonly longWenRequest = new OneRequest()

  /** Levels by category and position. */
  readonly gemLevels = new Map<number, Map<number, number>>()
  readonly xiLianInfos = new Map<number, XiLianPropertyInfo>()
  /** Added to the level from which a category can be re-rolled. */
  xiLianOpenLv = 0

  /** Level of the divine weapon. */
  furnaceLevel = 0
  /** Experience of the divine weapon, over all levels. */
  furnaceExp = 0

  /** By index of the hole. Starts at 1. */
  readonly longWenLst = new Map<number, LongWenInfo>()
  isLongWenActive = false
  longWenBagItemLst: LongWenItemInfo[] = []
  longWenJingHuaItemLst: LongWenItemInfo[] = []
  /** Changed bags, announced together in the next frame, because dismantling a full bag causes hundreds of messages. */
  private readonly changedBags = new Set<number>()
  /** Essence, which pays for levels. */
  longWenJingHua = 0
  /** Chips, which pay for exchanges. */
  longWenChip = 0
  longWenMJ = 0
  /** Time of the last free hunt, in seconds by the server's clock. */
  longWenTime = 0

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.weapon_suit_up, () => this.suitRequest.answered(), this)
  }

  // Gems

  /** Level 0 takes a gem out. */
  updateGemInfo(levels: ReadonlyMap<number, ReadonlyMap<number, number>>) {
    this.gemRequest.answered()
    app.dataParser.updateStoneInfos(this.gemLevels, levels)
    this.announce(gameData.eventTypes.weapon_gemUpdate)
  }

  getStoneLevel(category: number, position: number) {
    return this.gemLevels.get(category)?.get(position) ?? 0
  }
  getOneStoneLevel(category: number) {
    return GEM_POSITIONS.reduce((sum, position) => sum + this.getStoneLevel(category, position), 0)
  }
  getAllStoneLevel() {
    return [...this.gemLevels.keys()].reduce((sum, category) => sum + this.getOneStoneLevel(category), 0)
  }

  /** Returns one of `GemState`. The index starts at 0. */
  getOneStoneState(index: number, template: ItemTemplateInfo) {
    const { category } = template
    const gems = gemsFor(category)
    if (!gems.length) return GemState.nothing
    const position = index + 1
    const level = this.getStoneLevel(category, position)
    if (!level) return refuseGem(position, template) === undefined ? GemState.inlay : GemState.nothing
    if (level >= HIGHEST_GEM) return GemState.nothing
    if (gems.some((gem) => gem.getPinjie() > level)) return GemState.replace
    return missingForGem(level, gems) <= 0 ? GemState.levelUp : GemState.nothing
  }
  /** Returns the first possible action for a piece. */
  checkStoneState({ template }: ItemInfo) {
    if (!template) return GemState.nothing
    const states = GEM_POSITIONS.map((_, index) => this.getOneStoneState(index, template))
    return states.find((state) => state !== GemState.nothing) ?? GemState.nothing
  }
  /** Returns the lowest gem level with a possible action, and that action. Both are 999 if there is none. */
  getOneEquipStoneMinState(category: number): [category: number, level: number, state: number] {
    let lowestLevel = NONE
    let lowestState = NONE
    const template = gameData.bagInfo.getEquipByPos(category)?.template
    if (!template) return [category, NONE, NONE]
    for (const [index, position] of GEM_POSITIONS.entries()) {
      const level = this.getStoneLevel(category, position)
      const state = this.getOneStoneState(index, template)
      if (state === GemState.nothing || level >= lowestLevel) continue
      lowestLevel = level
      lowestState = Math.min(lowestState, state)
    }
    return [category, lowestLevel, lowestState]
  }

  // Bonuses for all worn pieces together. Return the current tier, or the next one

  getStoneSuitInfo(next: boolean) {
    return tierOf(GEM_TOTAL, this.getAllStoneLevel(), next)
  }
  getStageSuitInfo(next: boolean) {
    return tierOf(LOWEST_STAGE, lowestOf('equipStage'), next)
  }
  getStrengthSuitInfo(next: boolean) {
    return tierOf(LOWEST_STRENGTH, lowestOf('qhLevel'), next)
  }
  getLevelSuit(next: boolean) {
    return tierOf(LOWEST_LEVEL, lowestOf('level'), next)
  }

  /** Returns the total bonus of all gems in worn pieces: first for armour, then for the others. */
  getStoneTotalProperty() {
    const armour = new PropertyValueInfo()
    const others = new PropertyValueInfo()
    const { stoneSlotTemplateList, stoneTemplateList } = gameData.templates
    for (const { template } of gameData.bagInfo.bagLists[BAGTYPE.worn]) {
      const { category = 0 } = template ?? {}
      const gemCategory = stoneSlotTemplateList.getSlotTemplate(category)?.stoneCategory ?? 0
      const total = CATEGORYTYPE.isFangJu(category) ? armour : others
      for (const level of this.gemLevels.get(category)?.values() ?? []) {
        const property = stoneTemplateList.getStoneByTypeAndLevel(gemCategory, level)?.propertyList[0]
        if (!property) continue
        total.id = property.id
        total.value += property.value
      }
    }
    return [armour, others] as const
  }

  // Re-rolled lines

  updateXiLianInfo({ xiLianOpenLv, categories }: { xiLianOpenLv: number; categories: readonly XiLianChange[] }) {
    // Locking a line causes the same message.
    if (categories.some((change) => isRolled(change, this.xiLianInfos))) this.xiLianRequest.answered()
    this.xiLianOpenLv = xiLianOpenLv
    updateXiLianInfos(this.xiLianInfos, categories)
    this.announce(gameData.eventTypes.weapon_xilianUpdate)
  }

  // The divine weapon

  /** Announces which of the nine steps of its tier was just reached, or −1 for any other change. */
  updateFurnaceLevel(level: number, exp: number) {
    // Smelting brings only experience, so it is no answer to this request.
    if (level !== this.furnaceLevel) this.furnaceRequest.answered()
    const step = level === this.furnaceLevel + 1 ? this.furnaceLevel % WEAPON_TIER : -1
    gameData.upgSysTotalInfo.weaponInfo.isActive = true
    this.furnaceLevel = level
    this.furnaceExp = exp
    this.announce(gameData.eventTypes.weapon_furnaceLevelUpdate, step)
  }
  /** Returns a text like 2重3阶. */
  getPotStrByLevel(level: number) {
    return `${Math.floor(level / WEAPON_TIER)}重${level % WEAPON_TIER}阶`
  }
  /** Whether there is enough experience for the next level. */
  getCanShenBingRongLian() {
    const { cuiLianTemplateList } = gameData.templates
    const row = cuiLianTemplateList.getInfo(this.furnaceLevel)
    if (!row || this.furnaceLevel >= cuiLianTemplateList.MAX_LV) return false
    return this.furnaceExp - row.totalExp >= row.needExp
  }

  // Dragon patterns

  updateLongWen(holes: readonly { index: number; templateId: number; level: number }[]) {
    this.isLongWenActive = holes.length > 0
    for (const { index, templateId, level } of holes) {
      const hole = this.longWenLst.get(index) ?? new LongWenInfo(index)
      this.longWenLst.set(index, hole)
      hole.setInfo(templateId, level)
    }
    this.announce(gameData.eventTypes.longWenInfo)
  }

  longWenBagAdd({ type, items }: PatternStacks) {
    const list = this.listOf(type)
    if (!list) return
    for (const item of items) list.push(LongWenItemInfo.of(type, item))
    this.announceBag(type)
  }
  /** `count` is the remaining number. Patterns are always removed. */
  longWenBagDelete({ type, items }: PatternStacks) {
    const list = this.listOf(type)
    if (!list) return
    for (const item of items) {
      const { templateId, level, count } = item
      const known = this.getLongWenBagJingHuaInfoByItemID(type, templateId, level)
      if (known) {
        known.count = count
        if (type === LONGWENTYPE.pattern || !count) arrayRemoveItem(list, known)
      } else if (type === LONGWENTYPE.essence) {
        if (count) list.push(LongWenItemInfo.of(type, item))
      } else print('FurnaceInfo后端发的龙纹背包删除协议有问题!!!')
    }
    this.announceBag(type)
  }
  longWenJingHuaUpdate({ longWenJingHua, longWenChip, longWenMJ, longWenTime }: PatternMoneyAnswer) {
    // Hunts change neither of these, so they are no answer to this request.
    if (longWenJingHua !== this.longWenJingHua || longWenChip !== this.longWenChip) this.longWenRequest.answered()
    Object.assign(this, { longWenJingHua, longWenChip, longWenMJ, longWenTime })
    this.announce(gameData.eventTypes.longWenNumUpdate)
  }

  private listOf(type: number) {
    if (type === LONGWENTYPE.pattern) return this.longWenBagItemLst
    return type === LONGWENTYPE.essence ? this.longWenJingHuaItemLst : undefined
  }
  private announceBag(type: number) {
    this.changedBags.add(type)
    app.ticker.addFrameCallback(this.announceBags, this)
  }
  private announceBags() {
    const { longWenBagUpdate, longWenJingHuaItemUpdate } = gameData.eventTypes
    app.ticker.removeFrameCallback(this.announceBags, this)
    if (this.changedBags.delete(LONGWENTYPE.pattern)) this.announce(longWenBagUpdate)
    if (this.changedBags.delete(LONGWENTYPE.essence)) this.announce(longWenJingHuaItemUpdate)
  }

  /** Returns the one that is being resolved if several items are equal, because the player wants to keep the others. */
  getLongWenBagJingHuaInfoByItemID(type: number, templateId: number, level: number) {
    const equal = this.listOf(type)?.filter((item) => item.itemTemplateId === templateId && item.level === level)
    return equal?.find(({ isResolving }) => isResolving) ?? equal?.[0]
  }
  isLongWenFull(addNum = 1) {
    return this.longWenBagItemLst.length + addNum > PATTERN_BAG_SIZE
  }
  /** Whether another hole has a pattern with one of these attributes. */
  isEquipedByPropertyId(index: number, attrBits: number) {
    return [...this.longWenLst.values()].some((hole) => hole.index !== index && (hole.attrBits & attrBits) !== 0)
  }
  /** Whether the bag has a pattern for an empty hole, or a better one with the same attributes for a filled hole. */
  canLongWenBagOperte({ index, itemTemplate, attrBits }: LongWenInfo) {
    return this.longWenBagItemLst.some((pattern) => {
      if (this.isEquipedByPropertyId(index, pattern.attrBits)) return false
      if (!itemTemplate) return true
      return pattern.attrBits === attrBits && (pattern.itemTemplate?.quality ?? 0) > itemTemplate.quality
    })
  }
  canLongWenHoleCanUp(hole: LongWenInfo) {
    return this.canLongWenBagOperte(hole) || hole.canUp()
  }
  /** Returns the seconds until the next free hunt. 0 or less if it is available now. */
  longwenXunBaoFreeLeftTime() {
    const interval = gameData.templates.costTemplateList.getValue(FREE_HUNT_INTERVAL)
    return interval - (gameData.serverTime.getServerTimeSec() - this.longWenTime)
  }

  resetData() {
    this.resetTo(new FurnaceInfo())
  }
}

function tierOf(type: number, value: number, next: boolean) {
  const { levelAddTemplateList: tiers } = gameData.templates
  return next ? tiers.getListByType(type)?.find((tier) => tier.lv_min > value) : tiers.getInfo(type, value)
}
/** Returns the lowest value of all worn pieces, or 0 if one is missing. */
const lowestOf = (field: 'equipStage' | 'qhLevel' | 'level') =>
  Math.min(...CATEGORYTYPE.personEquipList.map((category) => gameData.bagInfo.getEquipByPos(category)?.[field] ?? 0))
