import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { COLORTYPE } from '../../data/types/ColorType'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'
import type { shopBuySuccessPanel } from './ShopBuySuccessPanel.layout'

type Gain = EventOf<'shop_buySuccessPanel'>['data']

const MAX_WAITING = 19
/** The most gains that are kept while the banner is covered. */
const MAX_COVERED = 3
/** How much higher the name is placed if there is no text above it. */
const LIFT = 25
/** Distance from the upper edge of the screen. */
const DEPTH = 238
/** The banner appears this far to the left of the middle of the screen. */
const START_DISTANCE = 43
/** The banner rests this far to the left of the middle of the screen. */
const REST_DISTANCE = 157
/** Points per frame. */
const SLIDE_SPEED = 5.7
/** Opacity per frame. The banner disappears twice as fast as it appears. */
const FADE_SPEED = 13
/** Frames until the banner rests. */
const REST_FRAME = 20
/** Frames until the banner starts to disappear. */
const LEAVE_FRAME = 50
/** Frames until the banner is removed. */
const END_FRAME = 60

/** A banner that slides in and shows a valuable item that the player has gained. Further ones follow. */
export class ShopBuySuccessPanel extends BasePanel<typeof shopBuySuccessPanel> {
  override maskOpacity: number = MODEVALUETYPE.none
  private readonly grid = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid())
  private readonly nameY = this.getChildByName('nameLabel').y
  private readonly waiting: Gain[] = []
  private isShowing = false
  private step = 0

  constructor() {
    super('shopBuySuccessPanel.ExportJson')
    this.grid.setIsShowEffect(false)
    this.everyFrame(this.onTick)
  }
  /** Only the cell takes taps. All others reach the nodes below. */
  override blockBackgroundTaps() {}
  /** Shown at once, because it is gone too soon to wait for its pictures. */
  override appear() {}

  setData(gain: Gain) {
    this.waiting.push(gain)
    if (this.waiting.length > MAX_WAITING) this.waiting.shift()
    if (!this.isShowing) this.shiftNextData()
  }

  private shiftNextData() {
    const next = this.waiting.shift()
    this.isShowing = next !== undefined
    if (next) this.startNextData(next)
    else this.dispose()
  }
  private startNextData([templateId, count, getType]: Gain) {
    const template = gameData.templates.itemTemplateList.getItem(templateId)
    if (!template) return this.shiftNextData()
    const isBought = getType === ITEMGETTYPE.ItemGetOnShop
    this.grid.setTemplateInfo(template)
    this.getChildByName('successWord').setVisible(isBought)
    const label = this.getChildByName('nameLabel')
    label.setString(`${template.name}x${count}`)
    label.setColor(legibleColor(COLORTYPE.getColorByQuality(template.quality), COLORTYPE.white))
    label.setPositionY(this.nameY + (isBought ? 0 : LIFT))
    fadeAsOne(this)
    this.step = 0
    this.advance(1)
  }

  private onTick(_seconds: number, frames: number) {
    if (this.isSeen) this.advance(frames)
    else this.waiting.splice(0, this.waiting.length - MAX_COVERED)
  }
  private advance(frames: number) {
    const { step } = this
    this.step += frames
    if (step > END_FRAME) return this.shiftNextData()
    const left = Math.max(0, step - LEAVE_FRAME)
    this.setOpacity(left ? Math.max(0, 255 - 2 * FADE_SPEED * left) : Math.min(255, FADE_SPEED * step))
    const x = step < REST_FRAME ? START_DISTANCE + SLIDE_SPEED * step : REST_DISTANCE + 2 * SLIDE_SPEED * left
    this.setPosition(gameData.screenWidth / 2 - x, gameData.screenHeight - DEPTH)
  }
}

function fadeAsOne(node: EngineNode) {
  node.setCascadeOpacityEnabled(true)
  for (const child of node.children) fadeAsOne(child)
}
