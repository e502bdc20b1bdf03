import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { formatNumToWan } from '../../core/utils/numberTexts'
import type { TouxianTemplateInfo } from '../../data/tables/TouxianTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'
import { TouXianPayment } from '../../net/player/playerMessages'
import { onPress } from '../../ui/display/onPress'
import { setGray } from '../../ui/display/setGray'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'
import type { touXianPanel } from './TouXianPanel.layout'
import { TouXianPropertyView } from './TouXianPropertyView'

/** Hidden at the highest rank title. */
const conditions = ['tipLabel', 'fightDescri', 'myFightLabel', 'needFightLabel', 'tokenLabel', 'tokenBg'] as const

/** The player's rank title and the conditions for the next one. */
export class TouXianPanel extends BasePanel<typeof touXianPanel> {
  private readonly ranks = gameData.templates.touxianTemplateList
  private readonly present = this.getChildByName('myProperty').addChild(new TouXianPropertyView())
  private readonly coming = this.getChildByName('nextProperty').addChild(new TouXianPropertyView())
  private readonly token = this.getChildByName('tokenBg').addChild(app.uiFactory.newItemGrid())
  private shownRank = 0
  private target: TouxianTemplateInfo | undefined
  private readonly promotion = new OneRequest()
  /** The number of tokens at the last refresh. */
  private tokenCount = 0

  constructor() {
    super('touXianPanel.ExportJson')
    onPress(this.getChildByName('upBtn'), () => this.promote(), { ignoresSecondTap: true })
    this.updateView()
    const { bagInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(selfPlayerInfo, eventTypes.touxian_levelUpdate, this.updateInfo)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
  }

  private updateInfo() {
    this.promotion.answered()
    const { touXian } = gameData.selfPlayerInfo
    if (touXian > this.shownRank) say(`您已成功晋升到${NAMETYPE.getTouxianName(touXian)}名讳`)
    this.updateView()
  }

  private updateView() {
    const { ranks } = this
    const { touXian } = gameData.selfPlayerInfo
    const own = ranks.getTempInfo(touXian)
    const next = ranks.getTempInfo(touXian + 1)
    this.shownRank = touXian
    this.target = next
    // Without a rank title, the first two are shown. At the end, the last one is shown twice.
    this.present.show(own ?? next)
    this.coming.show(own ? (next ?? own) : ranks.getTempInfo(touXian + 2))
    this.getChildByName('tipLabel').setString(own ? '【晋升条件】' : '【激活条件】')
    this.getChildByName('upBtn').setCaption(next ? (own ? '晋升' : '激活') : '当前已达满级')
    setGray(this.getChildByName('upBtn'), !next)
    for (const name of conditions) this.getChildByName(name).setVisible(next !== undefined)
    if (next) this.showConditions(next)
  }
  private showConditions({ condition: [fightValue = 0, tokenId = 0, count = 0] }: TouxianTemplateInfo) {
    const own = gameData.selfPlayerInfo.fightValue
    const ownLabel = this.getChildByName('myFightLabel')
    const neededLabel = this.getChildByName('needFightLabel')
    ownLabel.setString(formatNumToWan(own, 1))
    ownLabel.setColor(legibleColor(own < fightValue ? COLORTYPE.red : COLORTYPE.green, COLORTYPE.brown))
    neededLabel.setString(`/${formatNumToWan(fightValue, 1)}`)
    neededLabel.setPositionX(ownLabel.x + ownLabel.width)
    this.tokenCount = gameData.bagInfo.getItemCountByTempId(tokenId)
    this.token.setTempInfoId(tokenId)
    this.token.setHaveNeedCount(this.tokenCount, count)
  }

  private promote() {
    const { target } = this
    if (!target) return say('已满级')
    const [fightValue = 0, , count = 0] = target.condition
    if (gameData.selfPlayerInfo.fightValue < fightValue) return say('战力不足')
    if (this.tokenCount < count) return say('晋升令牌不足')
    this.promotion.send(() => app.selfDataMessageSender.sendTouXianLevelUp(TouXianPayment.tokens))
  }
}
