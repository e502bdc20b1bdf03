import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { BasePanel } from '../../ui/panels/BasePanel'
import { RichLabel } from '../../ui/text/RichLabel'
import type { openCloudBuyDescriptionPanel } from './OpenCloudBuyDescriptionPanel.layout'

const rules = ['yungou001', 'yungou002', 'yungou003', 'yungou004', 'yungou005']

/** The rules of the lottery. */
export class OpenCloudBuyDescriptionPanel extends BasePanel<typeof openCloudBuyDescriptionPanel> {
  constructor() {
    super('openCloudBuyDescriptionPanel.ExportJson')
    const place = this.getChildByName('contentLabel')
    const text = rules.map((key) => app.descriptionTable.getDescription(key)).join('\n')
    const label = place.addChild(new RichLabel(place.width, text, COLORTYPE.textBrown, 22))
    label.setNodeContentSize()
    label.setAnchorPoint(0, 1)
  }
}
