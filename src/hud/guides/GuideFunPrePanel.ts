import { gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { guideFunPrePanel } from './GuideFunPrePanel.layout'

/** A preview of the next function and the level that unlocks it. */
export class GuideFunPrePanel extends NxNode<typeof guideFunPrePanel> {
  constructor() {
    super('guideFunPrePanel.ExportJson')
  }

  setData(type: number, text: string) {
    const icon = gameData.templates.iconTemplateList.getTempItemInfo(type)
    if (!icon) return this.dispose()
    this.getChildByName('icon').setFrame(icon.icon)
    const description = this.getChildByName('description')
    description.setString(text)
    description.fitWidth(300)
    this.getChildByName('levelLabel').setString(`${icon.openLevel}级可开启`)
  }
}
