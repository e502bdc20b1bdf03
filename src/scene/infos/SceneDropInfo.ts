import { gameData } from '../../core/app'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { SceneObjectInfo } from './SceneObjectInfo'

/** An item that lies on the ground. */
export class SceneDropInfo extends SceneObjectInfo {
  templateId = 0
  itemTemplate: ItemTemplateInfo | undefined
  /** The glow of valuable items. */
  dropFigureTemp: FigureTemplateInfo | undefined
  /** 0: everybody's. */
  ownerId = 0
  /** 0: no team's. */
  teamId = 0
  /** Until the own player has asked for it. */
  pickable = true
  /** Until its view has let it fall. */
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

  /** By the own player. */
  canPickByOwner() {
    if (!this.pickable) return false
    const { selfPlayerInfo, teamInfo } = gameData
    const isOfOwnTeam = this.teamId > 0 && this.teamId === teamInfo.teamId
    return this.ownerId === 0 || this.ownerId === selfPlayerInfo.roleId || isOfOwnTeam
  }
}
