import { app, gameData } from '../../../core/app'
import { getIntWithUnit } from '../../../core/utils/numberTexts'
import { ItemInfo } from '../../../data/items/ItemInfo'
import type { ActivityRankAwardTemplateInfo } from '../../../data/tables/ActivityRankAwardTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { BRAVERY_AWARDS, TOP_LAYER } from '../../../data/war/warRules'
import type { Point } from '../../../platform/engine/EngineNode'
import type { EffectView } from '../../../ui/effects/EffectFactory'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseWarFollowPanel } from '../BaseWarFollowPanel'
import type { warJianGeFollowPanel } from './WarJianGeFollowView.layout'

const OWNER_WIDTH = 141
/** Points from the middle of the sword to the number of swords. */
const SWORD_GAP = 16
/** Experience up to here is written with all digits. */
const WRITTEN_OUT = 10_000

/** The sword pavilion: the layer with its overlord, the own swords and bravery, and the next award for it. */
export class WarJianGeFollowView extends BaseWarFollowPanel<typeof warJianGeFollowPanel> {
  private readonly reward = this.getChildByName('rewardLayer')
  private readonly condition = this.reward.addChild(app.uiFactory.newRichLabel(0, '', COLORTYPE.grayBrown, 18))
  private readonly box = this.reward.addChild(
    app.uiFactory.newItemGrid({ cellBackground: false, qualityGround: false, ownTouch: false }),
  )
  private boxEffect: EffectView | undefined
  private nextAward: ActivityRankAwardTemplateInfo | undefined
  private exp = 0

  constructor(controller: ScenePanelController) {
    super(controller, 'warJianGeFollowPanel.ExportJson')
    this.condition.setPosition(0, 13)
    this.box.setPosition(65, 46)
  }
  protected override getWarInfo() {
    return gameData.warInfo.warJianGeInfo
  }
  protected override getCountDownData() {
    return 0
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('cangjian03')
  }
  protected override getTimerData(): readonly [caption: string, seconds: number] | undefined {
    return ['活动剩余时间:', this.getWarInfo().getActivityInfo()?.getRestSeconds() ?? 0]
  }

  override prepare() {
    super.prepare()
    const info = this.getWarInfo()
    const { eventTypes, selfPlayerInfo } = gameData
    const zone = this.getChildByName('clickZone')
    zone.addListener(zone, (_zone, _phase, x, y) => this.takeAward({ x, y }))
    this.listen(info, eventTypes.war_jiange_layer_bazhu, this.bazhuInfo)
    this.listen(info, eventTypes.war_jiange_self_update, this.updateInfo)
    this.listen(info, eventTypes.war_douFa_enter_exp, this.enterExpUpdate)
    this.listen(info, eventTypes.war_jiange_award_update, this.awardUpdate)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_expUpdate, ({ data }) => this.addExp(data))
    this.bazhuInfo()
    this.enterExpUpdate()
    this.awardUpdate()
    this.updateInfo()
    app.warMessageSender.sendJianGeGetEnterExpInfo()
  }

  /** Shows the overlord of the layer. The entrance has none. */
  private bazhuInfo() {
    const { index, baZhuName, baZhushengJian } = this.getWarInfo()
    const isRuled = index > 0 && baZhuName !== ''
    this.getChildByName('txtBZName').setString(isRuled ? baZhuName : '暂无霸主')
    this.getChildByName('txtBZName').fitWidth(OWNER_WIDTH)
    const swords = this.getChildByName('txtBZHas')
    const sword = this.getChildByName('sword')
    swords.setString(isRuled ? `X${baZhushengJian}` : '')
    sword.setVisible(isRuled)
    sword.setPositionX(swords.x - swords.width - SWORD_GAP)
  }
  private updateInfo() {
    const { selfShengJian, selfYingYong } = this.getWarInfo()
    this.getChildByName('txtMyHas').setString(selfShengJian)
    this.getChildByName('txtMyYY').setString(selfYingYong)
    this.checkRewardCanGet()
  }

  /** Called when the own role has entered a layer. */
  private enterExpUpdate() {
    const { index, enterExp } = this.getWarInfo()
    const layer = this.getWarInfo().getCopyTemplateInfo()?.missions[index]
    const isTop = index === TOP_LAYER
    this.getChildByName('txtCeng').setString(layer?.name ?? '')
    this.getChildByName('txtMax').setVisible(isTop)
    this.getChildByName('txt5').setVisible(!isTop)
    this.getChildByName('txtNeedYY').setString(isTop ? '' : (layer?.getNeedYY() ?? 0))
    this.exp = enterExp
    this.addExp(0)
    this.bazhuInfo()
  }
  private addExp(gain: number) {
    this.exp += gain
    this.getChildByName('txtExp').setString(this.exp > WRITTEN_OUT ? getIntWithUnit(this.exp) : this.exp)
  }

  // The award: a box for each step of bravery, one after the other

  private awardUpdate() {
    const { templates } = gameData
    const claimed = this.getWarInfo().yingYongAwardLst.length
    const awards = templates.activityRankAwardTemplateList.getEntriesByType(BRAVERY_AWARDS) ?? []
    this.nextAward = awards.toSorted((a, b) => a.condition - b.condition)[claimed]
    this.reward.setVisible(!!this.nextAward)
    const box = templates.itemTemplateList.jianGeRewardBoxLst[claimed]
    this.box.setInfo(this.nextAward && box !== undefined ? ItemInfo.of(box) : undefined)
    this.checkRewardCanGet()
  }
  private get isAwardReached() {
    return !!this.nextAward && this.getWarInfo().selfYingYong >= this.nextAward.condition
  }
  private checkRewardCanGet() {
    const { nextAward, isAwardReached, condition } = this
    if (!nextAward) return
    const color = isAwardReached ? COLORTYPE.greenStr : COLORTYPE.redStr
    condition.setString(`英勇值累积[${color}]${nextAward.condition}[-]奖励`)
    condition.setPositionX((this.reward.width - condition.getTextWidth()) / 2)
    if (isAwardReached) this.boxEffect ??= this.newBoxEffect()
    else {
      this.boxEffect?.dispose()
      this.boxEffect = undefined
    }
  }
  private newBoxEffect() {
    const position = { x: this.reward.width / 2, y: 90 }
    return app.effectFactory.attachEffect(FIGURETYPE.JIAN_GE_CANGET, {
      container: this.reward,
      position,
      depth: 1,
      disposeOnEnd: false,
    })
  }
  /** Claims the award, or shows its content if it is not earned yet. */
  private takeAward(point: Point) {
    const { nextAward } = this
    if (nextAward && this.isAwardReached) app.warMessageSender.sendClaimYingYongReward(nextAward.condition)
    else app.tipManager.showDropBagTip(nextAward, point)
  }
}
