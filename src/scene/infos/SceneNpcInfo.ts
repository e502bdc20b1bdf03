import { gameData } from '../../core/app'
import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import type { NpcTemplateInfo } from '../../data/tables/NpcTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { SceneModule } from '../SceneModule'
import { SceneObjectInfo } from './SceneObjectInfo'

/** The marks above an NPC. */
export const TaskMark = { none: 0, canSubmit: 1, canAccept: 2, doing: 3 }

export class SceneNpcInfo extends SceneObjectInfo {
  readonly figureTemplate: FigureTemplateInfo | undefined
  readonly figureStyle: FigureStyleInfo | undefined
  /** A `TaskMark`. */
  taskMark = TaskMark.none

  constructor(
    readonly template: NpcTemplateInfo,
    sceneModule: SceneModule,
  ) {
    super(sceneModule)
    this.setId(template.templateId)
    this.setScenePos(template, false)
    if (!template.hasFigure) return
    this.figureTemplate = FIGURETYPE.getFigureTemplate(template.figureId)?.getFigureInfo()
    this.figureStyle = new FigureStyleInfo(undefined, this.direction)
    this.figureStyle.setStyleFigureId(template.figureId)
  }

  override getObjType() {
    return COMMONSTATICTYPE.soType_npc
  }
  override getName() {
    return this.template.name
  }
  override getNameColor() {
    return COLORTYPE.green
  }

  setTaskMark(mark: number) {
    if (mark === this.taskMark) return
    this.taskMark = mark
    this.announce(gameData.eventTypes.sceneInfo_npcStateUpdate)
  }

  override dispose() {
    this.figureStyle?.dispose()
    super.dispose()
  }
}
