import { app, gameData } from '../../../core/app'
import { getDotValue } from '../../../core/utils/numberTexts'
import type { LongWenInfo } from '../../../data/forge/LongWenInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'
import type { LoneWenInsertView } from './LoneWenInsertView'
import type { longWenInsertOneView } from './LongWenInsertOneView.layout'
import { newAttributeRow, showPatternName } from './patternTexts'

const ROW_HEIGHT = 27
const nextLevelParts = ['head0', 'txt0', 'bg1', 'txt1', 'icon'] as const

/** The pattern in a hole. It is created again whenever the holes change. */
export class LongWenInsertOneView extends NxNode<typeof longWenInsertOneView> {
  private readonly cost = this.addChild(app.uiFactory.newRichLabel(200, '', COLORTYPE.brown))

  constructor(
    private readonly hole: LongWenInfo,
    page: LoneWenInsertView,
  ) {
    super('longWenInsertOneView.ExportJson')
    this.addChild(new LoneWenIcon(hole, { showTip: false })).setPosition(187, 417)
    showPatternName(this.getChildByName('txtName'), hole)
    this.showAttributes()

    const up = this.getChildByName('btnUp')
    const change = this.getChildByName('btnChange')
    for (const name of nextLevelParts) this.getChildByName(name).setVisible(!hole.isMax)
    this.cost.setPosition(210, 90)
    up.setCaption(hole.isMax ? '已满级' : '升级')
    onPress(up, () => this.raise())
    onPress(change, () => page.showBagLst(hole))
    change.setRedDot(gameData.furnaceInfo.canLongWenBagOperte(hole))
    this.exchangeUpdate()
    this.listen(gameData.furnaceInfo, gameData.eventTypes.longWenNumUpdate, this.exchangeUpdate)
  }

  /** Shows the attributes now and at the next level. */
  private showAttributes() {
    const { myAttr, level, itemTemplate, isMax } = this.hole
    const { category = 0, quality = 0 } = itemTemplate ?? {}
    const next = gameData.templates.longWenAttrTemplateList.getAttrInfo(level + 1, category)
    const raised = isMax ? undefined : next?.attrByQuality(quality - 1)
    for (const [i, attribute] of myAttr.entries()) {
      this.addChild(newAttributeRow(attribute)).setPosition(132, 274 - i * ROW_HEIGHT)
      const after = raised?.[i]
      if (!after) continue
      const gain = after.value - attribute.value
      this.addChild(newAttributeRow(after, after.value + gain)).setPosition(100, 169 - i * ROW_HEIGHT)
    }
  }

  /** Shows the player's essence and the price of the next level. */
  private exchangeUpdate() {
    const { isMax, upgradeCost } = this.hole
    const up = this.getChildByName('btnUp')
    const canUp = this.hole.canUp()
    setNxBtnEnabled(up, canUp)
    up.setRedDot(canUp)
    if (isMax) return
    const owned = getDotValue(gameData.furnaceInfo.longWenJingHua, 1)
    const color = canUp ? COLORTYPE.systemStr : COLORTYPE.redStr
    this.cost.setString(`[${color}]${owned}[-]/${getDotValue(upgradeCost, 1)}`)
  }

  private raise() {
    const { hole } = this
    const { longWenRequest } = gameData.furnaceInfo
    if (hole.canUp()) longWenRequest.send(() => app.weaponMessageSender.sendLongWenUpLevel(hole.index))
  }
}
