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

/** The highest attribute that counts for the battle power of some looks and of manuals. */
const LAST_BASIC_ATTRIBUTE = 7

export const score: Worth = ({ id, value }) => PROPERTYTYPE.getOnePropertyScore(id, value)
export const battlePower: Worth = ({ id, value }) => PROPERTYTYPE.getBattlePower(id, value)
export const basicPower: Worth = (property) => (property.id <= LAST_BASIC_ATTRIBUTE ? battlePower(property) : 0)

const lastStarOf = ({ templateId }: Look) =>
  gameData.templates.fashionUpTemplateList.getFashionInfo(templateId)?.maxLevel ?? 0
/** Where the table has no star at all, the server knows how far a look can rise. */
export const lastStarIfAny = (look: Look) => lastStarOf(look) || Number.POSITIVE_INFINITY

/** What tells one kind of looks from the others. */
interface Kind {
  /** The style type. */
  type: number
  /** The red dot for looks that can be activated or raised. */
  popType: number
  /** Those that are offered, in order. */
  list: () => readonly Look[]
  /** The page begins with the first look that passes the first of these tests that any look passes. */
  prefers?: readonly ((look: Look) => boolean)[]
  worth: Worth
  /** The table of looks has the price of activation, and not the table of stars. */
  hasOwnPrice?: true
  /** The highest star, where the table of stars alone does not tell it. */
  topOf?: (look: Look) => number
  /** In which colour a row tells that its look can be activated; without it no row does. */
  readyColor?: number
  /** Rows name the career level that they wait for. */
  tellsCareer?: true
}

/** The looks of a kind: what the player has of them, and what the next step takes. */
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

  /** What the next star costs or, if the player lacks the look, its activation. */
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
  /** The next step can be taken right now. */
  isReady({ templateId }: Look) {
    const { type, popType } = this.kind
    const { fashionInfo } = gameData
    const isWaiting = waitingCount(popType) > 0
    return isWaiting && (fashionInfo.canActive(templateId, type) || fashionInfo.canUpgrade(templateId, type))
  }
  readonly canActivate = (look: Look) =>
    !this.isOwned(look) && this.isPaid(look) && !(this.kind.tellsCareer && this.needsCareer(look))
  readonly canRise = (look: Look) => this.isOwned(look) && this.isPaid(look)

  /** What it brings or, if the player lacks it, would bring. */
  propertiesOf(look: Look): readonly PropertyValueInfo[] {
    const row = gameData.templates.fashionUpTemplateList.getItem(look.templateId, this.starOf(look))
    return row?.attr.length
      ? row.attr
      : (gameData.fashionInfo.getNextStarInfo(this.kind.type, look.templateId)?.attr ?? [])
  }

  /** Which one the page begins with. */
  getFirst(looks: readonly Look[]) {
    const test = this.kind.prefers?.find((test) => looks.some(test))
    return test ? looks.find(test) : looks[0]
  }

  /** How near it is, for one that the player lacks. */
  stateOf(look: Look): { text: string; color: number } {
    const { readyColor, tellsCareer } = this.kind
    if (tellsCareer && this.needsCareer(look)) {
      return { text: `${NAMETYPE.toChineseNumber(look.changeJobLv)}转可激活`, color: COLORTYPE.red }
    }
    if (readyColor !== undefined && this.isPaid(look) && gameData.fashionInfo.hasNeeded(look)) {
      return { text: '可激活', color: readyColor }
    }
    return { text: '未激活', color: COLORTYPE.red }
  }
}

/** Some groups of looks, one after the other. */
export const inGroups = (looks: readonly Look[] = [], ...groups: number[]) =>
  groups.flatMap((group) => looks.filter(({ s_type }) => s_type === group))
