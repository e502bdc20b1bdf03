import { gameData } from '../../core/app'
import { parseIntsToProperties } from '../../data/items/splitItems'
import type { BossTemplateInfo } from '../../data/tables/BossTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { PropertyListView } from '../../ui/lists/PropertyListView'
import type { BossController } from './BossController'
import type { bossProperties } from './BossPropertyView.layout'

const COLUMNS = 2

/** The figure and the attributes of the selected boss. */
export class BossPropertyView extends NxNode<typeof bossProperties> {
  private readonly properties = this.getChildByName('ImageView_propertiesPos').addChild(new PropertyListView(COLUMNS))
  private figure: ReturnType<typeof newPanelFigure>
  private boss: BossTemplateInfo | undefined

  constructor(
    private readonly controller: BossController,
    private readonly kind: number,
  ) {
    super('bossProperties.ExportJson')
    this.listen(gameData.bossInfo, gameData.eventTypes.worldBoss_selected, this.updateBossSel)
    this.updateBossSel()
  }

  private updateBossSel() {
    const boss = this.controller.selectedBossDic.get(this.kind)
    if (boss === this.boss) return
    this.boss = boss
    const monster = boss?.getMonsterTemplate()
    this.properties.setInfos(parseIntsToProperties(monster?.getBossShowProperties() ?? []))
    this.figure?.dispose()
    this.figure = monster && newPanelFigure(monster.figureId, this.getChildByName('ImageView_figure'), { plain: true })
    this.figure?.playAction(gameData.templates.actionTemplateList.monsterStand)
  }
}
