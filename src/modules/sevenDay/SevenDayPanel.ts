import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { FIGURETYPE } from '../../data/types/FigureType'
import { ColorMode } from '../../platform/engine/colorModes'
import { onQuietPress } from '../../ui/display/onPress'
import { CellDropBagList } from '../../ui/grids/CellDropBagList'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { sevenDayPanel } from './SevenDayPanel.layout'

const cards = [
  'sevenDayItem_1',
  'sevenDayItem_2',
  'sevenDayItem_3',
  'sevenDayItem_4',
  'sevenDayItem_5',
  'sevenDayItem_6',
  'sevenDayItem_7',
] as const

/** A gift for each of a role's first seven days. Missed gifts can be claimed later. */
export class SevenDayPanel extends BasePanel<typeof sevenDayPanel> {
  private readonly cards = cards.map((name) => this.getChildByName(name))
  private readonly gift = this.getChildByName('awardPos').addChild(
    new CellDropBagList(4, { space: 9, needBlank: false }),
  )
  private readonly glow = app.effectFactory.attachEffect(FIGURETYPE.SEVENDAY_SELECT_EFFECT, {
    container: this,
    disposeOnEnd: false,
  })
  private readonly request = new OneRequest()
  /** Counts from 0, like the cards. */
  private chosen = 0

  constructor() {
    super('sevenDayPanel.ExportJson')
    const { eventTypes, openActivityInfo } = gameData
    this.gift.setAnchorPoint(0.5, 0.5)
    for (const [i, card] of this.cards.entries()) card.addListener(this, () => this.choose(i))
    onQuietPress(this.getChildByName('closeBtn'), () => this.dispose())
    onQuietPress(this.getChildByName('getBtn'), () => {
      this.request.send(() => app.selfDataMessageSender.sendSevenDayGet(this.chosen + 1))
    })
    this.chooseNext()
    this.listen(app.eventBus, eventTypes.global_dayUpdate, this.chooseNext)
    this.listen(openActivityInfo, eventTypes.welfare_sevenDayLoginUpdate, () => {
      this.request.answered()
      this.chooseNext()
    })
  }

  private isClaimed(day: number) {
    return gameData.openActivityInfo.isLoginGiftClaimed(day + 1)
  }
  private isReached(day: number) {
    return day < gameData.serverTime.getCreateAccountDay()
  }

  /** Selects the first gift that is not claimed yet. */
  private chooseNext() {
    const days = [...cards.keys()].filter((day) => !this.isClaimed(day))
    this.choose(days[0] ?? this.chosen)
  }
  private choose(day: number) {
    this.chosen = day
    for (const [i, card] of this.cards.entries()) {
      card.setColorMode(this.isClaimed(i) ? ColorMode.gray : ColorMode.normal)
    }
    const button = this.getChildByName('getBtn')
    const isReached = this.isReached(day)
    button.setVisible(!this.isClaimed(day))
    button.setTouchEnabled(isReached)
    button.setColorMode(isReached ? ColorMode.normal : ColorMode.gray)
    this.getChildByName('gotFlag').setVisible(this.isClaimed(day))
    const row = gameData.templates.sevenDayTemplateList.getList().get(day + 1)
    this.gift.setData(row?.loginAwards[0]?.[0] ?? 0, gameData.selfPlayerInfo.career)
    const { x = 0, y = 0 } = this.cards[day] ?? {}
    this.getChildByName('chosenFrame').setPosition(x, y)
    this.glow?.move(x, y)
  }
}
