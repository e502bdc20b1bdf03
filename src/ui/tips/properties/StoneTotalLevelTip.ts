import { gameData } from '../../../core/app'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import type { LevelAddTemplateInfo } from '../../../data/tables/LevelAddTemplateInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NAMETYPE } from '../../../data/types/NameType'
import { PROPERTYTYPE } from '../../../data/types/PropertyType'
import { propertyText } from '../propertyTexts'
import { CardTip } from './CardTip'

interface BonusKind {
  title: string
  /** Returns the reached tier, or the next one. */
  tierOf: (next: boolean) => LevelAddTemplateInfo | undefined
  textOf: (lowest: number) => string
  /** Returns the value that each piece has to reach. Without it, the sum of all gems counts. */
  reachedBy?: (piece: ItemInfo) => number
}
const kinds = {
  gems: {
    title: '宝石总等级加成',
    tierOf: (next) => gameData.furnaceInfo.getStoneSuitInfo(next),
    textOf: (level) => `宝石总等级${level}`,
  },
  stage: {
    title: '全身套装加成',
    tierOf: (next) => gameData.furnaceInfo.getStageSuitInfo(next),
    textOf: (stage) => `${NAMETYPE.getEquipGradeName(stage)}套装`,
    reachedBy: ({ equipStage }) => equipStage,
  },
  strength: {
    title: '全身强化加成',
    tierOf: (next) => gameData.furnaceInfo.getStrengthSuitInfo(next),
    textOf: (level) => `全身强化等级${level}`,
    reachedBy: ({ qhLevel }) => qhLevel,
  },
  level: {
    title: '全身等级加成',
    tierOf: (next) => gameData.furnaceInfo.getLevelSuit(next),
    textOf: (level) => `全身装备${level}级`,
    reachedBy: ({ level }) => level,
  },
} satisfies Record<string, BonusKind>

/**
 * The bonus for ten worn pieces that have all reached a level, and the next one. Part of the agreed interface, not
 * called yet.
 */
export class StoneTotalLevelTip extends CardTip {
  private readonly kind: BonusKind

  constructor(kind: keyof typeof kinds) {
    super(kinds[kind].title)
    this.kind = kinds[kind]
    const [reached, next] = [false, true].map(this.kind.tierOf)
    if (reached) this.addTier(reached, COLORTYPE.greenStr, COLORTYPE.blueStr)
    if (reached && next) this.addRow(this.newLine())
    if (next) this.addTier(next, COLORTYPE.redStr)
    if (!reached && !next) this.addText('无')
  }

  private addTier({ lv_min: lowest, propertyList }: LevelAddTemplateInfo, progressColor: string, color?: string) {
    const { yellowStr } = COLORTYPE
    const progress = `[${progressColor}]${this.progressTo(lowest)}[-]`
    this.addText(`[${yellowStr}]${this.kind.textOf(lowest)}（[-]${progress}[${yellowStr}]）[-]`)
    const lines = propertyList.map(propertyText)
    this.addText(lines.map((line) => (color ? `[${color}]${line}[-]` : line)).join('\n'))
    const power = PROPERTYTYPE.getTotalPower(propertyList)
    this.addText(`战力：${Math.floor(power)}`)
  }
  /** Returns the progress, which never exceeds the target. */
  private progressTo(lowest: number) {
    const { reachedBy } = this.kind
    if (!reachedBy) return `${Math.min(gameData.furnaceInfo.getAllStoneLevel(), lowest)}/${lowest}`
    const { personEquipList } = CATEGORYTYPE
    const pieces = personEquipList.flatMap((category) => gameData.bagInfo.getEquipByPos(category) ?? [])
    return `${pieces.filter((piece) => reachedBy(piece) >= lowest).length}/${personEquipList.length}`
  }
}
