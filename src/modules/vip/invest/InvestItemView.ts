import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import type { AwardState } from '../../../data/activity/AwardState'
import { ItemInfo } from '../../../data/items/ItemInfo'
import type { OpenYBPlanTemplateInfo } from '../../../data/tables/OpenYBPlanTemplateInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import type { openYBInvestItemView } from './OpenYBInvestPanel.layout'

/** The upper left corner of the text. */
const TEXT = { x: 128, y: 93, width: 330 }

const seals: Partial<Record<AwardState, string>> = {
  claimed: 'flagNew/ui_hasGotFlag.png',
  locked: 'flagNew/ui_notFinishFlag.png',
}

/** An award of an investment. It is created again whenever the investment changes. */
export class InvestItemView extends NxNode<typeof openYBInvestItemView> {
  private readonly request = new OneRequest()

  constructor({ description }: OpenYBPlanTemplateInfo, state: AwardState, claim: () => void) {
    super('openYBInvestItemView.ExportJson')
    const { boundIngotItemId } = gameData.templates.itemTemplateList
    const cell = this.getChildByName('Cell').addChild(app.uiFactory.newItemGrid())
    cell.setInfo(ItemInfo.of(boundIngotItemId, { isBound: true }))
    const text = this.addChild(app.uiFactory.newRichLabel(TEXT.width, description))
    text.setNodeContentSize()
    text.setAnchorPoint(0, 1)
    text.setPosition(TEXT.x, TEXT.y)

    const seal = seals[state]
    this.getChildByName('Image_state').setVisible(!!seal)
    if (seal) this.getChildByName('Image_state').setFrame(seal)
    const button = this.getChildByName('Button_get')
    button.setVisible(!seal)
    setNxBtnEnabled(button, state !== 'forSale')
    onPress(button, () => this.request.send(claim), inList)
  }
}
