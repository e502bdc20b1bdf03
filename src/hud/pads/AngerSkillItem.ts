import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ColorMode } from '../../platform/engine/colorModes'
import { RageGauge } from '../../ui/grids/RageGauge'
import { SkillPadItem } from './SkillPadItem'

const GAUGE_DEPTH = 2

/** The button of the big skill. It is gray until the own role has enough anger, which a ring shows. */
export class AngerSkillItem extends SkillPadItem {
  private gauge: RageGauge | undefined

  constructor(
    template: SkillTemplateInfo,
    private readonly onTap: (item: SkillPadItem) => void,
  ) {
    super(template, onTap)
    const { eventTypes, selfPlayerInfo } = gameData
    this.listen(selfPlayerInfo, eventTypes.playerInfo_angerUpdate, this.showAnger)
    this.listen(app.eventBus, eventTypes.playerInfo_angerSkillUpdate, this.showAnger)
    this.listen(app.eventBus, eventTypes.guide_click_btn, this.pressForGuide)
  }

  override applyUpdate() {
    super.applyUpdate()
    this.showAnger()
  }
  private showAnger() {
    this.gauge?.setVisible(!!this.skill)
    if (!this.skill) return
    const needed =
      gameData.templates.skillTemplateList.getBigSkillTempInfo(gameData.selfPlayerInfo.career)?.angerCost ?? 1
    const anger = Math.min(gameData.selfPlayerInfo.anger, needed)
    this.icon.setColorMode(anger < needed ? ColorMode.gray : ColorMode.normal)
    this.gauge ??= this.addChild(new RageGauge(), GAUGE_DEPTH)
    this.gauge.setGaugeValue(anger, needed)
  }
  private pressForGuide({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_BIG_SKILL) this.onTap(this)
  }
}
