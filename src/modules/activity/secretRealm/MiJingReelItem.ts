import { app, gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import type { actMiJingReelItem } from './MiJingPanel.layout'

/** Marks a square with scrolls. */
export class MiJingReelItem extends NxNode<typeof actMiJingReelItem> {
  constructor(effectId: number, templateId: number) {
    super('actMiJingReelItem.ExportJson')
    app.effectFactory.attachEffect(effectId, { container: this, position: { x: 34, y: 28 } })
    onPress(this.getChildByName('imgIcon'), () => {
      app.tipManager.showGoodsTip(gameData.templates.itemTemplateList.getItem(templateId))
    })
  }
}
