import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import type { CuiLianTemplateInfo } from '../../data/tables/CuiLianTemplateInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { onPress } from '../../ui/display/onPress'
import { StarBar } from '../../ui/display/StarBar'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { ShenBingBallView } from './ShenBingBallView'
import type { shenBingPanel } from './ShenBingCuiLianPanel.layout'
import type { ShenBingModule } from './ShenBingModule'
import { ShenBingSkillView } from './ShenBingSkillView'

const ballPlaces = ['ball1', 'ball2', 'ball3', 'ball4', 'ball5', 'ball6', 'ball7', 'ball8'] as const
const skillPlaces = ['skill1', 'skill2', 'skill3'] as const
/** A tier has one step per ball and one for its skill. */
const STEPS = ballPlaces.length + 1
const MAX_PROPERTIES = 6
/** x of the middle of the battle power. */
const MIDDLE = 400

/** The divine weapon grows step by step. This costs zhen qi, which comes from smelted equipment. */
export class ShenBingCuiLianPanel extends NxBaseTabPanel<ShenBingModule, typeof shenBingPanel> {
  private readonly balls = ballPlaces.map((name, i) => this.getChildByName(name).addChild(new ShenBingBallView(i + 1)))
  private readonly nextSkill = this.getChildByName('nextSkill').addChild(new ShenBingSkillView(true))
  private readonly skills = skillPlaces.map((name) => this.getChildByName(name).addChild(new ShenBingSkillView()))
  private readonly battlePower = this.getChildByName('battlePower').addChild(new BattlePowerView())
  private readonly stars = this.getChildByName('starPos').addChild(new StarBar(30))
  private readonly expBar = this.getChildByName('barPos').addChild(new ExpShowView(260, 23))
  private readonly properties = Array.from({ length: MAX_PROPERTIES }, () => new PropertyItem(114, 82))
  private effect: DisplayProxy | undefined

  constructor(place: TabPlace<ShenBingModule>) {
    super(place, 'shenBingPanel.ExportJson')
    const { bagInfo, eventTypes, furnaceInfo, selfPlayerInfo, skillInfo } = gameData
    this.getChildByName('bgBack2').loadOutPic(`shenBingWeapon${selfPlayerInfo.career}.png`)
    const list = this.getChildByName('propLst')
    list.setTouchEnabled(false)
    for (const row of this.properties) list.pushItem(row)

    onPress(this.getChildByName('btnDo'), () => this.module.controller.showZhuangBeiRongLianPanel())
    onPress(this.getChildByName('btnCui'), () => this.temper())
    this.updateView()
    this.updateDot()
    this.listen(furnaceInfo, eventTypes.weapon_furnaceLevelUpdate, this.onTempered)
    this.listen(skillInfo, eventTypes.playerInfo_skillListUpdate, this.updateSkills)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateDot)
  }

  private updateView() {
    const { furnaceInfo, templates } = gameData
    const { furnaceLevel: level, furnaceExp } = furnaceInfo
    const { cuiLianTemplateList } = templates
    const current = cuiLianTemplateList.getInfo(level)
    const next = cuiLianTemplateList.getInfo(level + 1)
    const step = level % STEPS
    for (const ball of this.balls) ball.setData(step)
    this.updateSkills()
    this.nextSkill.setSelect(step === STEPS - 1)
    this.getChildByName('txtJie').setString(furnaceInfo.getPotStrByLevel(level))
    this.stars.setViewData(STEPS, step)
    this.showProperties(current, next)

    const button = this.getChildByName('btnCui')
    button.setCaption(next ? '提升' : '已达上限')
    setNxBtnEnabled(button, next !== undefined)
    button.setRedDot(furnaceInfo.getCanShenBingRongLian())
    if (current && next) return this.expBar.setNum(furnaceExp - current.totalExp, current.needExp)
    this.expBar.setNum(0, 0)
    this.expBar.setProgressPercent(100)
  }
  private showProperties(current: CuiLianTemplateInfo | undefined, next: CuiLianTemplateInfo | undefined) {
    const properties = current?.propertyList ?? []
    for (const [i, row] of this.properties.entries()) {
      const property = properties[i]
      if (property) row.setValue(property.id, property.value, property.maxValue, next?.propertyList[i]?.value)
      else row.clear()
    }
    this.battlePower.setNum(PROPERTYTYPE.getTotalPower(properties))
    this.battlePower.setPositionX(MIDDLE - this.getChildByName('battlePower').x - this.battlePower.getWidth() / 2)
  }

  private onTempered({ data: step }: EventOf<'weapon_furnaceLevelUpdate'>) {
    this.updateView()
    if (step >= 0) this.flash(step)
  }
  /** Plays an effect on the ball that has just lit up, or on the skill at the end of a tier. */
  private flash(step: number) {
    const { SHEN_BING_SKILL_EFFECT, SHEN_BING_BALL_BLUE_EFFECT, SHEN_BING_BALL_RED_EFFECT } = FIGURETYPE
    const ball = this.balls[step]
    const isMale = CAREERSEXTYPE.isMale(gameData.selfPlayerInfo.career)
    const ballEffect = isMale ? SHEN_BING_BALL_BLUE_EFFECT : SHEN_BING_BALL_RED_EFFECT
    this.effect?.dispose()
    this.effect = app.effectFactory.attachEffect(ball ? ballEffect : SHEN_BING_SKILL_EFFECT, {
      container: ball ?? this.nextSkill,
      position: ball ? { x: 25, y: 25 } : { x: 40, y: 40 },
      disposeOnEnd: false,
    })
  }

  private updateSkills() {
    const { furnaceInfo, skillInfo, templates } = gameData
    const ids = skillInfo.getSkillByState({ checkState: false })
    for (const [i, view] of this.skills.entries()) view.setTemplate(ids[i] ?? 0)
    this.nextSkill.setTemplate(templates.cuiLianTemplateList.getInfo(furnaceInfo.furnaceLevel)?.getShowSkillId() ?? 0)
  }
  private updateDot() {
    this.getChildByName('btnDo').setRedDot(gameData.bagInfo.isWorthSmelting)
  }

  private temper() {
    const { furnaceInfo, templates } = gameData
    if (furnaceInfo.furnaceLevel >= templates.cuiLianTemplateList.MAX_LV) return
    if (!furnaceInfo.getCanShenBingRongLian()) return say('所需真气不够!')
    furnaceInfo.furnaceRequest.send(() => app.weaponMessageSender.sendShenBingCuiLian())
  }
  protected override vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_SHEN_BING_UP) this.temper()
  }
}
