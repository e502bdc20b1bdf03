import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { legibleColor } from '../../ui/text/legibleColor'
import type { actKuangHuanItem2 } from './OpenCollectWordPanel.layout'

/** Index of the exchange whose limit the whole server shares. */
const SHARED = 3
const NO_LIMIT = -1
/** x of the first cell. */
const FIRST_X = 43
/** Distance between two cells. */
const PITCH = 94
/** y of all cells. */
const MIDDLE = 54
const CELL_SCALE = 0.76

/** An exchange of collected words for a reward, and how often it is still possible. */
export class OpenCollectWordItem extends NxNode<typeof actKuangHuanItem2> {
  private readonly cells

  constructor(
    private readonly recipe: ComposeTemplateInfo,
    private readonly index: number,
  ) {
    super('actKuangHuanItem2.ExportJson')
    const { needItems, results, id } = recipe
    if (index === SHARED) this.getChildByName('exchangeTips').setString('全服剩余：')
    this.cells = needItems.map(([templateId = 0], place) => this.addCell(templateId, place))
    for (const place of needItems.slice(1).keys()) this.addSign('iconNew/ui_addIcon.png', place)
    this.addSign('iconNew/ui_equalsIcon.png', needItems.length - 1)
    this.addCell(results[0]?.templateId ?? 0, needItems.length)

    const exchange = () => {
      if (!gameData.bagInfo.hasBagSpace(1)) return say('背包已满，请清理背包再兑换')
      gameData.welfareInfo.exchangeRequest.send(() => app.selfDataMessageSender.sendCompose(id))
    }
    onPress(this.getChildByName('exchangeBtn'), exchange, { ignoresSecondTap: true })
    this.updateView()
    const { common_bagItemsChange, global_dayUpdate, welfare_collectWordUpdate } = gameData.eventTypes
    this.listen(gameData.bagInfo, common_bagItemsChange, this.updateView)
    this.listen(app.eventBus, global_dayUpdate, this.updateView)
    this.listen(app.eventBus, welfare_collectWordUpdate, this.updateView)
    this.listen(gameData.welfareInfo, welfare_collectWordUpdate, this.updateView)
  }

  private addCell(templateId: number, place: number) {
    const cell = this.addChild(app.uiFactory.newItemGrid({ swallow: false }), 5)
    cell.setTempInfoId(templateId)
    cell.setScale(CELL_SCALE)
    cell.setAnchorPoint(0.5, 0.5)
    cell.setPosition(FIRST_X + PITCH * place, MIDDLE)
    return cell
  }
  /** Adds a sign behind the cell with this index. */
  private addSign(frame: string, place: number) {
    const sign = this.addChild(app.uiFactory.newNxSprite(), 5)
    sign.setFrame(frame)
    sign.setPosition(FIRST_X + PITCH * (place + 0.5), MIDDLE)
  }

  private updateView() {
    const { bagInfo, openActivityInfo, welfareInfo } = gameData
    for (const [i, [templateId = 0, needed = 0]] of this.recipe.needItems.entries()) {
      this.cells[i]?.setHaveNeedCount(bagInfo.getItemCountByTempId(templateId), needed)
    }
    const left = welfareInfo.exchangeCountMap.get(this.recipe.id)
    const count = this.getChildByName('hasExchangNums')
    count.setColor(legibleColor(left === 0 ? COLORTYPE.red : COLORTYPE.green, COLORTYPE.brown))
    // Empty until the server has sent the number.
    count.setString(left === NO_LIMIT ? '不限' : left === 0 ? '0次' : (left ?? ''))

    const canExchange = openActivityInfo.isFestive() && left !== 0 && bagInfo.hasItems(this.recipe.needItems)
    setNxBtnEnabled(this.getChildByName('exchangeBtn'), canExchange)
    this.getChildByName('popBtn').setVisible(canExchange && this.index === SHARED)
  }
}
