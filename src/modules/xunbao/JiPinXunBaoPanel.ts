import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { ALERTTYPE } from '../../data/types/AlertType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { draw } from './draw'
import { HuntReports } from './HuntReports'
import { type Draws, huntOf, openPatterns } from './hunts'
import type { jpxbPanel } from './JiPinXunBaoPanel.layout'
import { JpxbWarehousePanel } from './JpxbWarehousePanel'
import { LongWenCollectPanel } from './LongWenCollectPanel'
import { newPatternIcon } from './newPatternIcon'
import type { XunBaoModule } from './XunBaoModule'

const places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17] as const
/** Patterns shine from this place on. */
const FIRST_PRECIOUS = 15

/**
 * For the smallest, the middle and the largest number of draws: the button, the full price, the line through it, and
 * the price.
 */
const buttons = [
  ['onceBtn', 'onceFull', 'onceLine', 'oncePrice'],
  ['tenBtn', 'tenFull', 'tenLine', 'tenPrice'],
  ['ftenBtn', 'ftenFull', 'fiveTenLine', 'ftenPrice'],
] as const

/** Nodes whose pictures differ between the hunts, or that only one hunt shows. */
type Pictured = 'zuoceBg' | 'freeBg' | 'oneTimes' | 'tenTimes' | 'fTenTimes'

/** The kind of timed activities that accept points of the hunts. */
const FOR_POINTS = 7

/** One of the two hunts: possible finds, prices, and finds of other players. */
export class JiPinXunBaoPanel extends NxBaseTabPanel<XunBaoModule, typeof jpxbPanel> {
  private readonly hunt = huntOf(this.tabId === PANELTABTYPE.lwxbPanelTab ? HUNTTYPE.patterns : HUNTTYPE.equipment)
  /** The displayed seconds until a draw is free. */
  private leftTime: number | undefined

  constructor(place: TabPlace<XunBaoModule>) {
    super(place, 'jpxbPanel.ExportJson')
    for (const [i, names] of buttons.entries()) this.showDraws(names, this.hunt.draws[i])
    if (this.hunt.kind === HUNTTYPE.patterns) this.becomePatternHunt()
    else this.becomeEquipmentHunt()
    const records = this.getChildByName('recordList')
    records.addContent(new HuntReports(records, this.hunt.kind))
    this.updateScoreRedDot()
    const { eventTypes, vipInfo } = gameData
    this.listen(vipInfo, eventTypes.qmxb_updateInfo, this.updateScoreRedDot)
    this.listen(vipInfo, eventTypes.qmxb_recordUpdate, this.updateScoreRedDot)
    this.listen(app.eventBus, eventTypes.pop_update, this.updateScoreRedDot)
  }

  /** Takes the largest picture first, because only one begins to load every other frame. */
  private showPictures(...pictures: readonly [name: Pictured, file: string][]) {
    for (const [name, file] of pictures) this.getChildByName(name).loadOutPic(file)
  }

  private becomeEquipmentHunt() {
    this.showPictures(
      ['zuoceBg', 'jpxbBg.jpg'],
      ['oneTimes', 'xunBaoOnce.png'],
      ['tenTimes', 'xunBaoTen.png'],
      ['fTenTimes', 'xunBaoFTen.png'],
    )
    for (const [i, place] of places.entries()) {
      const grid = this.getChildByName(`cell${place}`).addChild(app.uiFactory.newItemGrid())
      grid.setInfo(this.hunt.prizes[i]?.toItemInfo())
    }
    onPress(this.getChildByName('bagBtn'), () => new JpxbWarehousePanel().show())
    onPress(this.getChildByName('tipsBtn'), () => {
      const rules = app.descriptionTable.getDescription('xunbao01')
      gameData.getAlert().show(ALERTTYPE.notice, rules, { title: '玩法提示' })
    })
  }

  private becomePatternHunt() {
    this.showPictures(
      ['zuoceBg', 'jpxbBg1.jpg'],
      ['freeBg', 'freeXunBao.png'],
      ['tenTimes', 'xunBaoTen.png'],
      ['oneTimes', 'daojishiBg.png'],
    )
    this.getChildByName('oneTimes').setPositionX(159)
    for (const i of [1, 2] as const) this.getChildByName(`lingPaiIcon${i}`).setFrame('iconNew/ui_longWenXunBaoLing.png')
    const once = this.getChildByName('onceBtn')
    const ten = this.getChildByName('tenBtn')
    once.setPositionX(once.x + 70)
    ten.setPositionX(ten.x + 180)
    ten.setFrame('btnNew/ui_btn2_1.png')
    for (const [i, place] of places.entries()) {
      const icon = newPatternIcon(this.hunt.prizes[i]?.templateId)
      if (!icon) continue
      const cell = this.getChildByName(`cell${place}`)
      cell.addChild(icon).setPosition(44, 43)
      if (place < FIRST_PRECIOUS) continue
      const position = { x: 44, y: 44 }
      app.effectFactory.attachEffect(FIGURETYPE.LONGWEN_XUNBAO_EFFECT, {
        position,
        container: cell,
        depth: 1,
        disposeOnEnd: false,
      })
    }
    const bag = this.getChildByName('bagBtn')
    const exchange = this.getChildByName('tipsBtn')
    bag.setFrame('btnNew/ui_longWenLieBiao.png')
    exchange.setFrame('btnNew/ui_longWenDuiHuan.png')
    onPress(bag, () => new LongWenCollectPanel().show())
    onPress(exchange, () => openPatterns(PANELTABTYPE.longwenTab1))
    this.countDown()
    this.everyFrame(this.countDown)
  }

  // Draws

  private showDraws([buttonName, fullName, lineName, priceName]: (typeof buttons)[number], draws: Draws | undefined) {
    const button = this.getChildByName(buttonName)
    button.setVisible(draws !== undefined)
    if (!draws) return
    const { value = 0, value2 = 0 } = gameData.templates.costTemplateList.getCostInfo(draws.costId) ?? {}
    this.getChildByName(fullName).setNumber(value2)
    this.getChildByName(priceName).setNumber(value)
    for (const name of [lineName, priceName]) this.getChildByName(name).setVisible(value !== value2)
    onPress(button, () => this.draw(draws))
  }
  private draw({ count, costId, remindKey }: Draws) {
    const { bagInfo, templates } = gameData
    const { token } = this.hunt
    const isFree = count === 1 && this.leftTime === 0
    const tokens = isFree ? 0 : templates.costTemplateList.getValue(costId)
    const missing = count === 1 ? tokens : tokens - bagInfo.getItemCountByTempId(token.id)
    const question = (ingots: number) =>
      `    当前道具[0x0DA126]${token.name}[-]不足\n是否花费[0x0DA126]${ingots}[-]元宝立即补充[0x0DA126]${missing}[-]个?`
    draw(this.hunt, { count, tokens, missing, question, remindKey })
  }

  /** Counts down to the next free draw, which the button offers then. */
  private countDown() {
    const left = Math.max(0, gameData.furnaceInfo.longwenXunBaoFreeLeftTime())
    if (left === this.leftTime) return
    this.leftTime = left
    for (const name of ['oncePay', 'oneTimes', 'daojishi'] as const) this.getChildByName(name).setVisible(left > 0)
    this.getChildByName('freeBg').setVisible(left === 0)
    const { serverTime } = gameData
    const time = left > SECONDS.hour ? serverTime.secondsToDateString9(left) : serverTime.secondsToMinSecStr(left)
    this.getChildByName('daojishi').setString(time)
  }

  /** Shows whether the points are enough for an exchange. */
  private updateScoreRedDot() {
    const { templates, vipInfo, welfareInfo } = gameData
    const offers = templates.timedActivityTemplateList.getCurrentActivities(FOR_POINTS)
    const isInReach = offers.some(({ id, limitCount, needScore }) => {
      const isLimited =
        limitCount > 0 && limitCount >= (welfareInfo.exchangeCountMap.get(id) ?? Number.POSITIVE_INFINITY)
      return !isLimited && needScore <= vipInfo.qmxbScore
    })
    this.getChildByName('popIcon').setVisible(isInReach)
  }
}
