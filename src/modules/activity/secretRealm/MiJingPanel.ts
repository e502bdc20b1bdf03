import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { ALERTTYPE } from '../../../data/types/AlertType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { ITEMGETTYPE } from '../../../data/types/ItemGetType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { FREE_THROWS, RESET_PRICE, THROW_PRICE } from '../../../data/welfare/boardRules'
import { boardSquares } from '../../../data/welfare/boardSquares'
import { platform } from '../../../platform/Platform'
import { pictureLink } from '../../../ui/chat/chatTexts'
import { onPress } from '../../../ui/display/onPress'
import { FlyIconEffect } from '../../../ui/effects/FlyIconEffect'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { BoardFigure, squareAt } from './BoardFigure'
import { canReset, resetBoard, resetsLeft } from './boardReset'
import type { actMiJingPanel } from './MiJingPanel.layout'
import { newMarker } from './newMarker'
import { scrollOffers, scrollsOwned, showScrolls } from './scrollOffers'

const LAST_SQUARE = boardSquares.length
/** Frames of a die roll, and of a step from square to square. */
const BEAT = 40
/** Milliseconds for which the button ignores further taps. */
const REST_TIME = 667
/** Offset from the middle of a square. */
const MARKER = { x: -30, y: -24 }
const ingot = pictureLink('iconNew/ui_moneyIcon0.png')
const endParts = ['tipsBg1', 'tipsBg2', 'tipsBg3', 'tipsLabel1', 'tipsLabel2', 'restNumsLabel'] as const

/** A board game for one player: the server throws the die, and the own figure walks to the new square. */
export class MiJingPanel extends BasePanel<typeof actMiJingPanel> {
  override isHideBack = true
  private readonly markers = gameData.templates.miJingTemplateList.itemList.map(newMarker)
  private readonly figure = new BoardFigure(this.getChildByName('figurePos'))
  private readonly dice = app.effectFactory.create(FIGURETYPE.BOARD_DICE, { disposeOnEnd: false })
  private turn: 'waits' | 'rolls' | 'walks' = 'waits'
  /** Where the figure stands. It lags behind the server's position. */
  private square = 1
  /** Frames since the roll or step began. */
  private passed = 0
  private disabledUntil = 0

  constructor() {
    super('actMiJingPanel.ExportJson')
    for (const [i, marker] of this.markers.entries()) {
      const { x, y } = squareAt(i + 1)
      marker?.setPosition(x + MARKER.x, y + MARKER.y)
      if (marker) this.getChildByName('squares').addChild(marker)
    }
    const { x, y } = this.getChildByName('shuaiZiIcon')
    this.dice?.move(x, y)
    this.dice?.init(this, 10)

    onPress(this.getChildByName('okBtn'), () => this.onButton())
    onPress(this.getChildByName('exchangeBtn'), () => app.panelManager.showPanel('MiJingExchangePanel'))
    const { welfare_miJingUpdate, common_bagItemsChange, ...types } = gameData.eventTypes
    this.listen(gameData.welfareInfo, welfare_miJingUpdate, this.onBoardChange)
    this.listen(gameData.bagInfo, common_bagItemsChange, this.updateScrolls)
    for (const type of [types.common_closePopups, types.global_roleListShow, types.global_dayUpdate]) {
      this.listen(app.eventBus, type, this.dispose)
    }
    this.endWalk()
    this.updateScrolls()
  }

  // Display

  private updateScrolls() {
    showScrolls(this.getChildByName('goodsLabel'), COLORTYPE.white)
    const owned = scrollsOwned()
    const hasOffer = scrollOffers().some(({ isAchieved, price }) => !isAchieved && price <= owned)
    this.getChildByName('exchangeBtn').setRedDot(hasOffer)
  }

  /** Shows what the button does next and what that costs. */
  private updateView() {
    const { isAtEnd, freeThrows } = this
    const isFree = !isAtEnd && freeThrows > 0
    const caption = this.getChildByName('label2')
    const cost = this.getChildByName('goldLabel')
    caption.setString(isAtEnd ? '重置：' : isFree ? '免费：' : '消耗：')
    caption.setPositionX(isFree ? 440 : 428)
    cost.setString(isAtEnd ? RESET_PRICE : isFree ? `${freeThrows}次` : THROW_PRICE)
    cost.setPositionX(isFree ? 493 : 480)
    this.getChildByName('moneyIcon').setVisible(!isFree)

    for (const name of endParts) this.getChildByName(name).setVisible(isAtEnd)
    this.getChildByName('restNumsLabel').setString(`${resetsLeft()}次`)
    this.getChildByName('numFlag').setVisible(!isAtEnd)
    this.getChildByName('btnLabel').setFrame(`flagNew/ui_openActBtnTitle_${isAtEnd ? 5 : 4}.png`)
    const isOver = isAtEnd && resetsLeft() <= 0
    this.getChildByName('okBtn').setFrame(isOver ? 'btnNew/ui_btn5_1.png' : 'btnNew/ui_btn2_1.png')
  }
  private get isAtEnd() {
    return this.square >= LAST_SQUARE
  }
  private get freeThrows() {
    return FREE_THROWS - gameData.welfareInfo.miJingDiceNums
  }

  /** Removes the markers of all squares up to this one, except the first. */
  private standOn(square: number) {
    this.square = square
    for (const [i, marker] of this.markers.entries()) marker?.setVisible(i === 0 || i >= square)
    this.figure.place(square)
  }

  // The button

  private onButton() {
    if (this.turn !== 'waits') return say('正在进行中')
    const now = platform.clock.elapsed()
    if (now < this.disabledUntil) return
    this.disabledUntil = now + REST_TIME
    if (this.isAtEnd) this.askForReset()
    else if (this.freeThrows > 0) this.throwDie(0)
    else this.askForThrow()
  }
  private askForThrow() {
    const { moneyInfo } = gameData.selfPlayerInfo
    if (!moneyInfo.hasEnoughMoney(MONEYTYPE.yb, THROW_PRICE)) return app.tipManager.showMoneyNotEnough()
    const remindKey = app.alertRemindKeys.MIJINGSPENT
    this.ask(`是否使用${THROW_PRICE}${ingot}扔骰子?`, remindKey, () => this.throwDie(1))
  }
  private askForReset() {
    if (!canReset()) return
    const question = `是否使用${RESET_PRICE}${ingot}重置秘境? \n[0x00ff00]（重置秘境后可免费扔骰子3次）[-]`
    this.ask(question, app.alertRemindKeys.MIJINGREST, () => {
      this.sparkle()
      resetBoard()
    })
  }
  /** The question closes together with the board. */
  private ask(question: string, remindKey: string, okHandler: () => void) {
    this.keep(gameData.getAlert()).show(ALERTTYPE.question, question, { remindKey, okHandler })
  }
  private throwDie(type: 0 | 1) {
    this.sparkle()
    gameData.welfareInfo.boardRequest.send(() => app.welfareMessageSender.sendReqMiJingDice(type))
  }
  private sparkle() {
    const container = this.getChildByName('okBtn')
    const position = { x: container.width / 2, y: container.height / 2 }
    app.effectFactory.attachEffect(FIGURETYPE.HONGBAO_CLICK_EFFECT, { container, depth: 31, position, scale: 1.3 })
  }

  // Turns

  /** The figure only walks forward. After a reset or without a change, it is placed on its square at once. */
  private onBoardChange() {
    if (gameData.welfareInfo.miJingGrid <= this.square) this.endWalk()
    else if (this.turn === 'waits') this.roll()
  }
  private endWalk() {
    this.turn = 'waits'
    app.ticker.removeFrameCallback(this.advance, this)
    this.dice?.hide()
    this.getChildByName('shuaiZiIcon').setVisible(true)
    this.standOn(gameData.welfareInfo.miJingGrid)
    this.figure.stand()
    this.updateView()
  }

  private roll() {
    this.turn = 'rolls'
    this.passed = 0
    this.getChildByName('shuaiZiIcon').setVisible(false)
    this.dice?.show()
    this.dice?.playAction()
    this.updateView()
    this.everyFrame(this.advance)
  }
  private advance(_seconds: number, frames: number) {
    this.passed += frames
    if (this.turn === 'walks') this.walk()
    else if (this.passed >= BEAT) this.reveal()
  }
  private reveal() {
    app.ticker.removeFrameCallback(this.advance, this)
    this.getChildByName('shuaiZiIcon').loadOutPic(`miJingNum${gameData.welfareInfo.miJingDiceValue}.png`, () => {
      // This is called again if the picture was reloaded, when the figure is already walking.
      if (this.turn !== 'rolls') return
      this.dice?.hide()
      this.getChildByName('shuaiZiIcon').setVisible(true)
      this.turn = 'walks'
      this.passed = 0
      this.figure.walk()
      this.everyFrame(this.advance)
    })
  }

  private walk() {
    for (; this.passed >= BEAT; this.passed -= BEAT) {
      this.standOn(this.square + 1)
      reportItems(this.square)
      if (this.square >= gameData.welfareInfo.miJingGrid) return this.arrive()
    }
    this.figure.place(this.square, this.passed / BEAT)
  }
  private arrive() {
    this.endWalk()
    if (this.isAtEnd) app.panelManager.showPanel('MiJingCompletePanel')
  }
}

/** Reports in the chat what the figure has just picked up. */
function reportItems(square: number) {
  const goods = gameData.welfareInfo.miJingGoodsList.get(square)
  const template = goods && gameData.templates.itemTemplateList.getItem(goods.templateId)
  if (!template) return
  const color = COLORTYPE.getColorByQuality(template.quality)
  gameData.chatInfo.addSystemMessage(`获得${template.name}x${goods.count}`, color)
  if (template.gainIcon > 0) new FlyIconEffect(template, ITEMGETTYPE.MIJING)
}
