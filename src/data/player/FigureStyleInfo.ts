import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { assert } from '../../core/log'
import type { FigureTemplateInfo } from '../tables/FigureTemplateInfo'
import { CAREERSEXTYPE } from '../types/CareerSexType'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { COPYTYPE } from '../types/CopyType'
import { DIRECTTYPE } from '../types/DirectType'
import { FIGURETYPE } from '../types/FigureType'

const { style_Body, style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword, style_Footprint } =
  COMMONSTATICTYPE
const { style_Partner, style_Dog, style_BuffChange, style_RideState } = COMMONSTATICTYPE
/** The style slots that are visible on the map. */
const worn = [
  style_Fashion,
  style_ShenBing,
  style_Horse,
  style_Cloak,
  style_Sword,
  style_Footprint,
  style_Partner,
  style_Dog,
  style_BuffChange,
  style_RideState,
]
const NONE = -1
/** Height of the name if no figure defines it. */
const DEFAULT_HEIGHT = 135

/** The role that has the style. */
interface Wearer {
  readonly roleId: number
  readonly career: number
  /** `undefined` while the role is not on the map. */
  readonly stateInfo?: { getJumping(): boolean } | undefined
}

/** A part of a figure. Hidden without a name or a sheet. */
export interface FigurePart {
  template: FigureTemplateInfo | undefined
  /** Prefix of the names of its pictures. */
  resName: string
  sheetPath: string
  /** The career whose pictures it shows. "" if all careers share them. */
  career: number | string
}
const newPart = (): FigurePart => ({ template: undefined, resName: '', sheetPath: '', career: '' })

/**
 * The look, action and direction of a figure. A role is dressed by its style slots (`COMMONSTATICTYPE`). Without a
 * role, this is a plain style that shows a single figure by its id.
 */
export class FigureStyleInfo extends EventDispatcher {
  /** Body, weapon, mount, cloak and sheath. A plain style has only the body. The objects never change. */
  readonly parts: readonly FigurePart[]
  /** Whether a role without clothes wears the default clothes of its career. */
  useDefaultFigure = true
  /** How far a jump lifts the figure. */
  heightOffset = 0
  private styleValues: ReadonlyMap<number, number> = new Map()
  private actionType = NONE
  private headHeight = 0
  private riderOffset = 0

  constructor(
    private readonly role?: Wearer,
    private direction: number = DIRECTTYPE.bottomRight,
  ) {
    super()
    this.parts = Array.from({ length: role ? 5 : 1 }, newPart)
  }

  // Clothes and equipment

  /** Replaces all slots. Announces the change only if it is visible on the map. */
  setStyleValues(values: ReadonlyMap<number, number>) {
    const isSame = worn.every((slot) => (values.get(slot) ?? 0) === this.getStyleValue(slot))
    this.styleValues = values
    if (!isSame) this.reflesh()
  }
  getStyleValues() {
    return this.styleValues
  }
  setStyleValue(slot: number, value: number) {
    this.setStyleValues(new Map(this.styleValues).set(slot, value))
  }
  getStyleValue(slot: number) {
    return this.styleValues.get(slot) ?? 0
  }
  /** Only for a plain style, which has a single figure. */
  setStyleFigureId(id: number) {
    if (id === this.getStyleFigureId()) return
    this.styleValues = new Map([[style_Body, id]])
    this.reflesh()
  }
  getStyleFigureId() {
    return this.getStyleValue(style_Body)
  }

  /** Call this after other changes that affect the figure. */
  reflesh() {
    this.dress()
    this.announce(gameData.eventTypes.playerInfo_styleUpdate)
  }

  hasPet() {
    return this.getStyleValue(style_Partner) > 0
  }
  getIsDog() {
    return this.getStyleValue(style_Dog) > 0
  }
  getFootprintStyleId() {
    return this.getStyleValue(style_Footprint)
  }

  // Actions

  /** Does not announce the change, because the caller loads the pictures. */
  setActionType(actionType: number) {
    if (actionType === this.actionType) return
    this.actionType = actionType
    this.dress()
  }
  getActionType() {
    return this.actionType
  }
  /** Returns the template of an action. The body's template applies to all parts. */
  getActionTemplateByType(actionType = 0) {
    const template = this.parts[0]?.template ?? this.parts[2]?.template
    const id = template?.getActionIdByType(actionType) ?? NONE
    return id > 0 ? gameData.templates.actionTemplateList.getActionTemplate(id) : undefined
  }

  /** Takes one of `DIRECTTYPE`. */
  setFaceDirection(direction: number, dispatch = true) {
    if (direction === this.direction) return
    this.direction = direction
    if (!dispatch) return
    this.dress()
    this.announce(gameData.eventTypes.playerInfo_styleDirUpdate)
  }
  getDirection() {
    return this.direction
  }

  getJumping() {
    return this.role?.stateInfo?.getJumping() ?? false
  }
  /** A role can mount or dismount during a jump, but the figure changes only after landing. */
  setRiding(isRiding: boolean, isUpdateView = true) {
    if (isRiding === this.getStyleValue(style_RideState) > 0) return
    this.styleValues = new Map(this.styleValues).set(style_RideState, isRiding ? 1 : 0)
    if (isUpdateView && !this.getJumping()) this.reflesh()
  }
  isRiding() {
    return this.role !== undefined && !this.getJumping() && this.getStyleValue(style_RideState) > 0
  }
  isMountShown() {
    return this.isRiding() && !this.isTransformed() && this.getStyleValue(style_Horse) > 0
  }

  isTransformed() {
    return this.getStyleValue(style_BuffChange) > 0
  }
  getBuffChangeScaleX() {
    return this.transformation?.getScaleX() ?? 1
  }
  getBuffChangeScaleY() {
    return this.transformation?.getScaleY() ?? 1
  }
  private get transformation() {
    return this.isTransformed() ? FIGURETYPE.getFigureTemplate(this.getStyleValue(style_BuffChange)) : undefined
  }

  // Heights

  /** Returns the height of the name above the feet. */
  getHeadHeight() {
    return this.headHeight
  }
  /** Lifts the whole figure, as a jump does. */
  setAdtCharacterYOffset(height: number, dispatch = true) {
    this.heightOffset = -height
    if (dispatch) this.announce(gameData.eventTypes.playerInfo_stylePosUpdate)
  }
  getFigureOffsetY() {
    return this.heightOffset + (this.isRiding() || this.isTransformed() ? this.riderOffset : 0)
  }

  // Figure ids of the parts. −1 = hidden

  getClothFigureId() {
    if (!this.role) return NONE
    if (this.isTransformed()) return this.getStyleValue(style_BuffChange)
    const isBare = !this.useDefaultFigure && !this.getStyleValue(style_Fashion)
    return isBare ? NONE : this.figureOrDefault(this.role, style_Fashion)
  }
  getWeaponFigureId() {
    return this.role && !this.isTransformed() ? this.figureOrDefault(this.role, style_ShenBing) : NONE
  }
  getHorseFigureId() {
    return this.role ? this.figureOf(style_Horse) : NONE
  }
  getCloakFigureId() {
    const isShown = this.role && !this.isTransformed() && !COPYTYPE.isPlayerLookHidden(this.role.roleId)
    return isShown ? this.figureOf(style_Cloak) : NONE
  }
  getBeiShiFigureId() {
    return this.role && !this.isTransformed() ? this.figureOf(style_Sword) : NONE
  }

  private figureOrDefault({ career }: Wearer, slot: number) {
    return this.getStyleValue(slot) > 0 ? this.figureOf(slot) : CAREERSEXTYPE.getDefaulFigureId(career, slot)
  }
  private figureOf(slot: number) {
    const id = this.getStyleValue(slot)
    return id > 0 ? (gameData.templates.fashionTemplateList.getFashionInfo(id)?.figureId ?? NONE) : NONE
  }

  // The parts

  /** Selects the pictures of each part for the current action and direction. */
  private dress() {
    const [body, weapon, mount, cloak, sheath] = this.parts
    if (!weapon || !mount || !cloak || !sheath) return this.dressPlainly(body)
    this.fill(body, this.getClothFigureId(), '衣服')
    this.fill(weapon, this.getWeaponFigureId(), '武器')
    this.fill(mount, this.isMountShown() ? this.getHorseFigureId() : NONE, '坐骑')
    this.fill(cloak, this.getCloakFigureId(), '披风')
    this.fill(sheath, this.getBeiShiFigureId(), '剑鞘')
    this.headHeight = (mount.template ?? body?.template)?.getHeadOffsetY() ?? DEFAULT_HEIGHT
    this.riderOffset = mount.template?.getOffsetY() ?? 0
  }
  private dressPlainly(body: FigurePart | undefined) {
    this.fill(body, this.getStyleFigureId() || NONE, '人物之外')
    this.headHeight = body?.template?.getHeadOffsetY() ?? this.headHeight
  }

  private fill(part: FigurePart | undefined, figureId: number, name: string) {
    if (!part) return
    const template = figureId === NONE ? undefined : FIGURETYPE.getFigureTemplate(figureId)
    if (figureId !== NONE) assert(template, '############形象数据({0})传入错误：{1}', name, figureId)
    const sheet = template?.getActionResPath(this.actionType, this.direction, !this.role)
    part.template = template
    part.resName = template?.getResName() ?? ''
    part.sheetPath = sheet ? app.resourcePaths.getFigureTexturePath(sheet) : ''
    part.career = template?.getNeedCareer(this.actionType) ?? ''
  }
}
