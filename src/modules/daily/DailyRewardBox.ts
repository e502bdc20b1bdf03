import { app, gameData } from '../../core/app'
import type { ActivityRewardTemplateInfo } from '../../data/tables/ActivityRewardTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { EffectView } from '../../ui/effects/EffectFactory'

const SCALE = 0.8
const MARGIN = 3
const CENTER = 38

/** The reward for a number of activity points. It glows when it can be claimed; at other times, a tap shows its tip. */
export class DailyRewardBox extends NxNode {
  private readonly grid = this.addChild(
    app.uiFactory.newItemGrid({ cellBackground: false, qualityGround: false, ownTouch: false }),
  )
  private effect: EffectView | undefined

  constructor(
    private readonly reward: ActivityRewardTemplateInfo,
    private readonly glow: number,
    private readonly claimedFlag: NxNode,
  ) {
    super()
    this.grid.setTempInfoId(reward.awards[0]?.[0] ?? 0)
    this.grid.setScale(SCALE)
    this.grid.setPosition(MARGIN, MARGIN)
    onPress(this.grid, () => this.press())
  }

  private get isClaimed() {
    return gameData.dailyActivityInfo.claimedRewards.has(this.reward.needPoints)
  }
  private get canClaim() {
    return !this.isClaimed && this.reward.needPoints <= gameData.dailyActivityInfo.activity
  }

  update() {
    const { canClaim } = this
    this.claimedFlag.setVisible(this.isClaimed)
    if (canClaim === (this.effect !== undefined)) return
    this.effect?.dispose()
    const options = { container: this, depth: 1, position: { x: CENTER, y: CENTER }, disposeOnEnd: false }
    this.effect = canClaim ? app.effectFactory.attachEffect(this.glow, options) : undefined
  }

  private press() {
    if (this.canClaim) app.commonMessageSender.sendGetActivityReward(this.reward.needPoints)
    else this.grid.showTip()
  }
}
