import { gameData } from '../../core/app'
import { isAllowed, type Refusal } from '../items/itemRefusals'
import { LockablePropertyInfo } from '../items/LockablePropertyInfo'
import { PROPERTYTYPE } from '../types/PropertyType'

/** Id in the cost table of the career level from which lines can be re-rolled. */
const CAREER_LEVEL = 55
/** Categories unlock at multiples of this level. */
export const LEVEL_STEP = 5

/** The server's data of one category. */
export interface XiLianChange {
  categoryId: number
  isOpenXiLian: boolean
  lines: readonly Pick<LockablePropertyInfo, 'lineIndex' | 'id' | 'value' | 'maxValue' | 'quality' | 'isLock'>[]
}

/** The lines that re-rolling adds to whatever piece is worn in a category. */
export class XiLianPropertyInfo {
  isOpenXiLian = false
  /** Sorted by line index, which starts at 1. */
  rollPropertyIst: LockablePropertyInfo[] = []
  /** Locks that the player has changed and the server has not confirmed yet, by line index. */
  private readonly chosenLocks = new Map<number, boolean>()

  constructor(readonly categoryId = 0) {}

  /** Lines that are not in the message stay as they are. */
  update({ isOpenXiLian, lines }: XiLianChange) {
    this.isOpenXiLian = isOpenXiLian
    for (const line of lines) {
      const known = this.rollPropertyIst.find(({ lineIndex }) => lineIndex === line.lineIndex)
      if (known) Object.assign(known, line, { isLock: this.confirmLock(line) })
      else this.rollPropertyIst.push(new LockablePropertyInfo(line))
    }
    this.rollPropertyIst.sort((a, b) => a.lineIndex - b.lineIndex)
  }
  /** Locks or unlocks a line for the player. */
  chooseLock(line: LockablePropertyInfo, isLock: boolean) {
    line.isLock = isLock
    this.chosenLocks.set(line.lineIndex, isLock)
  }
  /**
   * Returns whether a line is locked. The player's choice counts until the server confirms it, because answers to
   * earlier requests do not contain it, and the next roll would change the line.
   */
  private confirmLock({ lineIndex, isLock }: Pick<LockablePropertyInfo, 'lineIndex' | 'isLock'>) {
    const chosen = this.chosenLocks.get(lineIndex) ?? isLock
    if (chosen === isLock) this.chosenLocks.delete(lineIndex)
    return chosen
  }

  /** The stone that pays for re-rolling. */
  get xilianStionItemtemplateInfo() {
    const { itemTemplateList } = gameData.templates
    return itemTemplateList.getItem(itemTemplateList.xilianStone)
  }
  get openLvTemplate() {
    return gameData.templates.xiLianOpenLvTemplateList.getInfo(this.categoryId)
  }
  get openCostInfo() {
    return gameData.templates.costTemplateList.getCostInfo(CAREER_LEVEL)
  }

  /** Returns the worn piece. */
  getItemInfo() {
    return gameData.bagInfo.getEquipByPos(this.categoryId)
  }
  /** The index starts at 0. */
  getPropertyByIndex(index: number) {
    return this.rollPropertyIst[index]
  }
  getLockNum() {
    return this.rollPropertyIst.filter(({ isLock }) => isLock).length
  }
  nextOpenIndex() {
    return this.rollPropertyIst.length + 1
  }
  getScore() {
    return PROPERTYTYPE.getTotalScore(this.rollPropertyIst)
  }

  /** Returns the player level from which the category can be re-rolled. */
  getCanDoNum() {
    const level = gameData.furnaceInfo.xiLianOpenLv + (this.openLvTemplate?.openLv ?? 0)
    return level - (level % LEVEL_STEP)
  }

  // Possible actions. If `show` is true, a notice gives the reason why not

  isLvCover(show = false) {
    return isAllowed(this.refuseLevel(), show)
  }
  /** If `paopaoCheck` is true, only free re-rolls count. Red dots use this. */
  canXiLian(show = false, paopaoCheck = false) {
    return isAllowed(this.refuseXiLian(paopaoCheck), show)
  }

  private refuseLevel(): Refusal {
    const { level, careerLevel } = gameData.selfPlayerInfo
    const needLevel = this.getCanDoNum()
    if (level < needLevel) return `需要玩家等级${needLevel}才能操作!`
    const needCareerLevel = this.openCostInfo?.value2 ?? 0
    return careerLevel < needCareerLevel ? `需要玩家玩家转职等级达到${needCareerLevel}级才能操作!` : undefined
  }
  private refuseXiLian(freeOnly: boolean): Refusal {
    const refusal = this.refuseLevel()
    if (refusal) return refusal
    if (!this.isOpenXiLian) return this.getItemInfo() ? undefined : '该部位没有装备!'
    if (gameData.selfPlayerInfo.xiLianFreeNum) return undefined
    if (freeOnly) return ''
    const { xiLianTemplateList, itemTemplateList } = gameData.templates
    const stones = xiLianTemplateList.getInfo(this.categoryId)?.itemNumLst[this.getLockNum()] ?? 0
    const isShort = gameData.bagInfo.getItemCountByTempId(itemTemplateList.xilianStone) < stones
    return isShort ? `背包${this.xilianStionItemtemplateInfo?.name}不足够！` : undefined
  }
}

/** Whether a message changes a line of a category. */
export const isRolled = ({ categoryId, lines }: XiLianChange, infos: ReadonlyMap<number, XiLianPropertyInfo>) =>
  lines.some(({ lineIndex, id, value, quality }) => {
    const known = infos.get(categoryId)?.rollPropertyIst.find((line) => line.lineIndex === lineIndex)
    return known?.id !== id || known.value !== value || known.quality !== quality
  })

/** Updates the records, and creates those of new categories. */
export function updateXiLianInfos(infos: Map<number, XiLianPropertyInfo>, changes: readonly XiLianChange[]) {
  for (const change of changes) {
    const info = infos.get(change.categoryId) ?? new XiLianPropertyInfo(change.categoryId)
    infos.set(change.categoryId, info)
    info.update(change)
  }
}
