import { gameData } from '../../core/app'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { SceneObjectInfo } from './SceneObjectInfo'

/** An item on the ground. */
export class SceneDropInfo extends SceneObjectInfo {
  templateId = 0
  itemTemplate: ItemTemplateInfo | undefined
  /** The glow of valuable items. */
  dropFigureTemp: FigureTemplateInfo | undefined
  /** 0 = everybody may take it. */
  ownerId = 0
  /** 0 = belongs to no team. */
  teamId = 0
  /** False after the own player has requested the drop. */
  pickable = true
  /** True until the view has let the item fall to the ground. */
  dropping = true

  setTemplateId(id: number) {
    this.templateId = id
    this.itemTemplate = gameData.templates.itemTemplateList.getItem(id)
    const effectId = this.itemTemplate?.dropEffectId ?? 0
    this.dropFigureTemp = effectId > 0 ? FIGURETYPE.getFigureTemplate(effectId) : undefined
  }

  override getName() {
    return this.itemTemplate?.name ?? super.getName()
  }
  override getNameColor() {
    return this.itemTemplate ? COLORTYPE.getColorByQuality(this.itemTemplate.quality) : super.getNameColor()
  }

  /** Whether the own player has room for the drop. Money needs none. */
  hasRoom() {
    return CATEGORYTYPE.isMoney(this.itemTemplate?.category ?? 0) || gameData.bagInfo.hasBagSpace(1)
  }
  /** Whether the drop belongs to the own player. Its team may take it, too. */
  get isOwn() {
    return this.ownerId === gameData.selfPlayerInfo.roleId
  }
  /** Whether the own player may take the drop. */
  canPickByOwner() {
    if (!this.pickable) return false
    const isOfOwnTeam = this.teamId > 0 && this.teamId === gameData.teamInfo.teamId
    return this.ownerId === 0 || this.isOwn || isOfOwnTeam
  }
}
