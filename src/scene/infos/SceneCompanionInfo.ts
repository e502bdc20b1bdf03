import { gameData } from '../../core/app'
import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { FashionTemplateInfo } from '../../data/tables/FashionTemplateInfo'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { MapGridData } from '../../data/world/MapGridData'
import type { SceneModule } from '../SceneModule'
import { OwnerFollower } from './OwnerFollower'
import { SceneFighterInfo } from './SceneFighterInfo'
import type { ScenePlayerInfo } from './ScenePlayerInfo'

/** An animal that walks with a player. It has the id of its player. */
export abstract class SceneCompanionInfo extends SceneFighterInfo {
  ownerId = 0
  template: FashionTemplateInfo | undefined
  figureTemplate: FigureTemplateInfo | undefined
  /** `undefined` before the first template. */
  figureStyle: FigureStyleInfo | undefined
  /** Whether the animal is in water, where it is hidden. */
  isSwimming = false
  private readonly mapGrid: MapGridData | undefined
  private readonly follower: OwnerFollower

  constructor(sceneModule: SceneModule, angle: number) {
    super(sceneModule)
    this.mapGrid = sceneModule.sceneInfo.mapDataManager.currentGrid
    const { dogFollowDistance, dogFollowMaxDistance, dogFollowPullDistance } = gameData
    this.follower = new OwnerFollower(this, {
      distance: dogFollowDistance,
      maxDistance: dogFollowMaxDistance,
      pullDistance: dogFollowPullDistance,
      angle,
    })
  }

  protected override initDir() {
    return DIRECTTYPE.getRandomDirection()
  }

  get owner() {
    return this.follower.owner
  }
  setOwner(owner: ScenePlayerInfo | undefined) {
    this.follower.setOwner(owner)
  }
  /** Whether the animal is free to follow its owner. */
  canFollow() {
    return true
  }
  /** Walks back to the owner, unless he is near enough. */
  walkMove() {
    this.follower.walkMove()
  }

  /** Sets the look from the fashion table. 0 = keep the last one. */
  setTemplate(fashionId: number) {
    if (fashionId) this.template = gameData.templates.fashionTemplateList.getFashionInfo(fashionId)
    if (this.template) {
      this.figureTemplate = FIGURETYPE.getFigureTemplate(this.template.figureId)?.getFigureInfo()
      this.figureStyle ??= new FigureStyleInfo(undefined, this.direction)
      this.figureStyle.setStyleFigureId(this.template.figureId)
    }
    this.announceTemplate()
  }
  protected abstract announceTemplate(): void
  /** Resets the view to the current state, whatever was playing. */
  abstract resetAction(): void

  override getName() {
    return this.template?.name ?? ''
  }
  override getNameColor(): number {
    return COLORTYPE.blue
  }
  override getLevel() {
    return this.owner?.getLevel() ?? 0
  }
  override isSelectable() {
    return false
  }
  protected override getHeadHeight() {
    return this.figureTemplate?.getHitOffsetY() ?? 0
  }

  protected override updateScenePosState() {
    if (!this.mapGrid) return
    const isSwimming = this.mapGrid.getCellAt(this.scenePos.x, this.scenePos.y).isInSwim()
    if (isSwimming === this.isSwimming) return
    this.isSwimming = isSwimming
    this.announceSwimming()
  }
  protected abstract announceSwimming(): void

  override dispose() {
    this.follower.dispose()
    this.figureStyle?.dispose()
    super.dispose()
  }
}
