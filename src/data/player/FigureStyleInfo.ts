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
/** What can be seen of a role on the map. */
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
/** Where the name of a role floats that nothing tells the height of. */
const USUAL_HEIGHT = 135

/** Whose style it is. */
interface Wearer {
  readonly roleId: number
  readonly career: number
  /** While it is on the map. */
  readonly stateInfo?: { getJumping(): boolean } | undefined
}

/** One of the pictures that a figure is made of. Without a name or a sheet it does not show. */
export interface FigurePart {
  template: FigureTemplateInfo | undefined
  /** The names of its pictures begin with it. */
  resName: string
  sheetPath: string
  /** Whose pictures it shows; "" when they are the same for all. */
  career: number | string
}
const newPart = (): FigurePart => ({ template: undefined, resName: '', sheetPath: '', career: '' })

/**
 * What a figure looks like, what it does and where it faces. A role is dressed by its style slots (`COMMONSTATICTYPE`);
 * without a role it is a plain style, which shows one figure by its id.
 */
export class FigureStyleInfo extends EventDispatcher {
  /** Body, weapon, mount, cloak and sheath; of a plain style the body alone. Always the same objects. */
  readonly parts: readonly FigurePart[]
  /** A role without clothes wears those of its career. */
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

  // What it wears

  /** Replaces all slots; told only when something changes that can be seen on the map. */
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
  /** For a plain style, which has one figure in place of parts. */
  setStyleFigureId(id: number) {
    if (id === this.getStyleFigureId()) return
    this.styleValues = new Map([[style_Body, id]])
    this.reflesh()
  }
  getStyleFigureId() {
    return this.getStyleValue(style_Body)
  }

  /** Call it when something else has changed on which the figure depends. */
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

  // What it does

  /** Silent: who changes it loads the pictures. */
  setActionType(actionType: number) {
    if (actionType === this.actionType) return
    this.actionType = actionType
    this.dress()
  }
  getActionType() {
    return this.actionType
  }
  /** How the figure does something; the body decides for all parts. */
  getActionTemplateByType(actionType = 0) {
    const template = this.parts[0]?.template ?? this.parts[2]?.template
    const id = template?.getActionIdByType(actionType) ?? NONE
    return id > 0 ? gameData.templates.actionTemplateList.getActionTemplate(id) : undefined
  }

  /** One of `DIRECTTYPE`. */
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
  /** Who jumps mounts or dismounts in the air, and shows it later. */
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

  /** How far above the feet the name floats. */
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

  // The figures of its parts; −1 for a part that does not show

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

  /** Finds the pictures of each part for the present action and direction. */
  private dress() {
    const [body, weapon, mount, cloak, sheath] = this.parts
    if (!weapon || !mount || !cloak || !sheath) return this.dressPlainly(body)
    this.fill(body, this.getClothFigureId(), '衣服')
    this.fill(weapon, this.getWeaponFigureId(), '武器')
    this.fill(mount, this.isMountShown() ? this.getHorseFigureId() : NONE, '坐骑')
    this.fill(cloak, this.getCloakFigureId(), '披风')
    this.fill(sheath, this.getBeiShiFigureId(), '剑鞘')
    this.headHeight = (mount.template ?? body?.template)?.getHeadOffsetY() ?? USUAL_HEIGHT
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
