import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { FIGURETYPE } from '../../data/types/FigureType'
import { Novelty } from '../../data/welfare/Novelty'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { openFunctionPanel } from './OpenFunctionPanel.layout'

/** Position of the foot of a holy artifact in its frame. */
const ARTIFACT = { x: 4, y: -30 }

/** Announces a new holy artifact with its skill, a new function or a new skill. */
export class OpenFunctionPanel extends BasePanel<typeof openFunctionPanel> {
  constructor([kind, type, picture, title = '']: EventOf<'welfare_popupNotice'>['data']) {
    super('openFunctionPanel.ExportJson')
    this.getChildByName('flagImg').setFrame(`flagNew/openFunctionWord${kind}.png`)
    if (kind === Novelty.shengQi) this.showArtifact(type)
    else {
      if (picture) this.getChildByName('iconImg').setFrame(picture)
      this.getChildByName('titleLabel').setString(title)
    }
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
  }
  override onMaskTouched() {
    this.dispose()
  }

  private showArtifact(type: number) {
    const { shengQiTemplateList, skillTemplateList } = gameData.templates
    const artifact = shengQiTemplateList.getInfo(type)
    if (!artifact) return
    const { figureId, name } = artifact
    const place = FIGURETYPE.getFigureTemplate(figureId)
    app.effectFactory.attachEffect(figureId, {
      container: this.getChildByName('iconImg'),
      position: { x: ARTIFACT.x + (place?.getPanelOffsetX() ?? 0), y: ARTIFACT.y + (place?.getPanelOffsetY() ?? 0) },
      disposeOnEnd: false,
    })
    this.getChildByName('titleLabel').setString(name)
    this.getChildByName('tipsLabel').setString('获得新技能：')
    this.getChildByName('skillLabel').setString(skillTemplateList.getSkill(artifact.getCareerSkillId())?.name ?? '')
  }
}
