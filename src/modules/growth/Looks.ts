import { gameData } from '../../core/app'
import { waitingCount } from '../../data/checks/waitingCount'
import { hasFirstItem } from '../../data/fashion/hasFirstItem'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import type { FashionTemplateInfo } from '../../data/tables/FashionTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'

export type Look = FashionTemplateInfo
type Worth = (property: PropertyValueInfo) => number

/** The highest attribute id that counts for the battle power of some looks and of manuals. */
const LAST_BASIC_ATTRIBUTE = 7

export const score: Worth = ({ id, value }) => PROPERTYTYPE.getOnePropertyScore(id, value)
export const battlePower: Worth = ({ id, value }) => PROPERTYTYPE.getBattlePower(id, value)
export const basicPower: Worth = (property) => (property.id <= LAST_BASIC_ATTRIBUTE ? battlePower(property) : 0)

const lastStarOf = ({ templateId }: Look) =>
  gameData.templates.fashionUpTemplateList.getFashionInfo(templateId)?.maxLevel ?? 0
/** Returns the highest star. Without stars in the table, there is no limit and the server decides. */
export const lastStarIfAny = (look: Look) => lastStarOf(look) || Number.POSITIVE_INFINITY

/** The differences between the kinds of looks. */
interface Kind {
  /** The style type. */
  type: number
  /** The red dot for looks that can be activated or raised. */
  popType: number
  /** Returns the offered looks in order. */
  list: () => readonly Look[]
  /** Conditions for the look that is selected at first. The first condition that any look meets decides. */
  prefers?: readonly ((look: Look) => boolean)[]
  worth: Worth
  /** If true, the price of the activation is in the table of looks instead of the table of stars. */
  hasOwnPrice?: true
  /** Returns the highest star if it is not simply the last one in the table of stars. */
  topOf?: (look: Look) => number
  /** The color in which rows show that a look can be activated. Without it, they do not show it. */
  readyColor?: number
  /** If true, rows show the required career level. */
  showsCareer?: true
}

/** The looks of one kind: which the player has, and what the next step costs. */
export class Looks {
  constructor(readonly kind: Kind) {}

  private get owned() {
    return gameData.fashionInfo.getFashionInfo(this.kind.type)
  }
  readonly isOwned = ({ templateId }: Look) => this.owned?.fashionItems.has(templateId) ?? false
  readonly isWorn = ({ templateId }: Look) => this.owned?.wornFashionId === templateId
  starOf({ templateId }: Look) {
    return this.owned?.fashionItems.get(templateId)?.star ?? 0
  }
  isFull(look: Look) {
    return this.isOwned(look) && this.starOf(look) >= (this.kind.topOf ?? lastStarOf)(look)
  }

  /** Returns the price of the next star, or of the activation if the player lacks the look. */
  priceOf(look: Look) {
    const rows =
      this.kind.hasOwnPrice && !this.isOwned(look)
        ? look.stars[1]?.requiredItems
        : gameData.fashionInfo.getNextStarInfo(this.kind.type, look.templateId)?.upgradeItems
    const [templateId = 0, count = 0] = rows?.[0] ?? []
    return templateId ? { templateId, count } : undefined
  }
  readonly isPaid = (look: Look) => {
    const price = this.priceOf(look)
    return price !== undefined && hasFirstItem([[price.templateId, price.count]])
  }
  needsCareer({ changeJobLv }: Look) {
    return changeJobLv > gameData.selfPlayerInfo.careerLevel
  }
  /** Whether the next step can be taken now. */
  isReady({ templateId }: Look) {
    const { type, popType } = this.kind
    const { fashionInfo } = gameData
    const isWaiting = waitingCount(popType) > 0
    return isWaiting && (fashionInfo.canActive(templateId, type) || fashionInfo.canUpgrade(templateId, type))
  }
  readonly canActivate = (look: Look) =>
    !this.isOwned(look) &&
    this.isPaid(look) &&
    gameData.fashionInfo.hasNeeded(look) &&
    !(this.kind.showsCareer && this.needsCareer(look))
  readonly canRise = (look: Look) => this.isOwned(look) && this.isPaid(look)

  /** Returns the attributes of a look. If the player lacks it, these are the attributes after the activation. */
  propertiesOf(look: Look): readonly PropertyValueInfo[] {
    const row = gameData.templates.fashionUpTemplateList.getItem(look.templateId, this.starOf(look))
    return row?.attr.length
      ? row.attr
      : (gameData.fashionInfo.getNextStarInfo(this.kind.type, look.templateId)?.attr ?? [])
  }

  /** Returns the look that is selected at first. */
  getFirst(looks: readonly Look[]) {
    const test = this.kind.prefers?.find((test) => looks.some(test))
    return test ? looks.find(test) : looks[0]
  }

  /** Returns how to get a look that the player lacks. */
  stateOf(look: Look): { text: string; color: number } {
    const { readyColor, showsCareer } = this.kind
    if (showsCareer && this.needsCareer(look)) {
      return { text: `${NAMETYPE.toChineseNumber(look.changeJobLv)}转可激活`, color: COLORTYPE.red }
    }
    if (readyColor !== undefined && this.isPaid(look) && gameData.fashionInfo.hasNeeded(look)) {
      return { text: '可激活', color: readyColor }
    }
    return { text: '未激活', color: COLORTYPE.red }
  }
}

/** Returns the looks of these groups, one group after the other. */
export const inGroups = (looks: readonly Look[] = [], ...groups: number[]) =>
  groups.flatMap((group) => looks.filter(({ s_type }) => s_type === group))
