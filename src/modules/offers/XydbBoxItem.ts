import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { LuckyDrawOrder } from '../../data/counters/luckyDrawRules'
import type { ActivityRankAwardTemplateInfo } from '../../data/tables/ActivityRankAwardTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { RotateImageEffect } from '../../ui/effects/RotateImageEffect'

/** Enlarges the tappable area of the box to the whole cell. */
const TO_CELL = [-18, -30, 36, 36] as const

/** A reward for a number of draws. */
export class XydbBoxItem extends NxNode {
  private readonly box = app.uiFactory.newNxSprite()
  private readonly claim = new OneRequest()
  private claimedFlag: NxSprite | undefined
  /** Exists while the reward can be claimed. */
  private glow: RotateImageEffect | undefined

  constructor(private readonly award: ActivityRankAwardTemplateInfo) {
    super()
    const cell = this.addChild(app.uiFactory.newNxSprite(), 3)
    cell.setFrame('cellNew/ui_cell3.png')
    this.addChild(this.box, 4)
    this.box.setFrame('iconNew/ui_boxIcon5.png')
    this.box.setScale(0.8)
    this.box.setPosition(0, 10)
    const label = this.addChild(app.uiFactory.newNxLabel(18), 4)
    label.setString(`${award.condition}次`)
    label.setPosition(0, -25)
    this.box.addListener(this, () => this.open())
    this.box.extendTouchArea(...TO_CELL)
    this.updateBoxState()
    this.listen(gameData.vipInfo, gameData.eventTypes.activity_xydbScoreUpdate, () => {
      this.claim.answered()
      this.updateBoxState()
    })
  }

  private updateBoxState() {
    const { claimedBoxIds, drawCount } = gameData.vipInfo
    if (drawCount <= this.award.condition) return
    if (claimedBoxIds.has(this.award.condition)) this.showClaimed()
    else this.glow ??= this.newGlow()
  }
  private showClaimed() {
    this.glow?.dispose()
    this.glow = undefined
    if (this.claimedFlag) return
    this.claimedFlag = this.box.addChild(app.uiFactory.newNxSprite())
    this.claimedFlag.setFrame('flagNew/ui_hasGotFlag2.png')
    this.claimedFlag.setPosition(35, 30)
  }
  private newGlow() {
    const glow = this.box.addChild(new RotateImageEffect('effect/effect_10.png'))
    glow.setPosition(40, 30)
    return glow
  }

  private open() {
    const { condition, itemList } = this.award
    if (this.glow)
      return this.claim.send(() => app.selfDataMessageSender.sendLuckyDraw(LuckyDrawOrder.claim, condition))
    const prize = gameData.templates.itemTemplateList.getItem(itemList[0]?.[0] ?? 0)
    if (prize) app.tipManager.showGoodsTip(prize)
  }
}
