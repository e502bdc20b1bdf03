import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { BAGTYPE } from '../../data/bag/BagType'
import { waitingCount } from '../../data/checks/waitingCount'
import type { HorseTemplateInfo } from '../../data/tables/HorseTemplateInfo'
import { HORSE_LEVELS } from '../../data/tables/HorseTemplateList'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import type { UpgSysHorseInfo } from '../../data/upgrade/UpgSysHorseInfo'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { onPress } from '../../ui/display/onPress'
import { StarBar } from '../../ui/display/StarBar'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { WornPieces } from '../growth/WornPieces'
import type { horseAdvancedPanel } from './HorseAdvancedTabPanel.layout'
import type { HorseModule } from './HorseModule'
import { HorseNeidanPanel } from './HorseNeidanPanel'

const STAR_STEP = 33.5
const MAX_PROPERTIES = 7
/** y of the list of attributes if there is nothing above it. */
const LIST_ALONE = 234

/** The mount grows by feeding, level by level. A new stage may change its look. */
export class HorseAdvancedTabPanel extends NxBaseTabPanel<HorseModule, typeof horseAdvancedPanel> {
  private readonly worn = new WornPieces(
    (name) => this.getChildByName(name),
    BAGTYPE.horseWorn,
    CATEGORYTYPE.HORSE_CLAW,
  )
  private readonly stars = this.getChildByName('starNode').addChild(new StarBar(STAR_STEP))
  private readonly expBar = this.getChildByName('expNode').addChild(new ExpShowView(HORSE_LEVELS * STAR_STEP, 23))
  private readonly food = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid())
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  private readonly properties = Array.from({ length: MAX_PROPERTIES }, () => new PropertyItem(118, 110))
  /** The stage that is shown, which may differ from the mount's own stage. */
  private shownStage = 0
  private shownLook = 0
  private figure: DisplayProxy | undefined
  /** The food in the bag, and the food that one training takes. */
  private owned = 0
  private needed = 0
  /** The progress at the last refresh, from which the bar is animated. */
  private growth = growthOf(gameData.upgSysTotalInfo.horseInfo)
  /** If true, each answer triggers the next request. */
  private isAuto = false
  /** Whether the player stopped automatic feeding while a request was on its way. */
  private isLastDue = false

  constructor(place: TabPlace<HorseModule>) {
    super(place, 'horseAdvancedPanel.ExportJson')
    const { bagInfo, eventTypes, upgSysTotalInfo } = gameData
    const { horseInfo } = upgSysTotalInfo
    const list = this.getChildByName('listView__1')
    list.setTouchEnabled(false)
    for (const row of this.properties) list.pushItem(row)
    onPress(this.getChildByName('upBtn'), () => !this.isAuto && this.levelUpHorse())
    onPress(this.getChildByName('autoUpBtn'), () => this.toggleAuto(), { ignoresSecondTap: true })
    onPress(this.getChildByName('neidanBtn'), () => new HorseNeidanPanel().show())
    onPress(this.getChildByName('leftArrowBtn'), () => this.showStage(this.shownStage - 1))
    onPress(this.getChildByName('rightArrowBtn'), () => this.showStage(this.shownStage + 1))
    this.showStage(horseInfo.stage)
    this.updateView()
    this.updateDot()
    this.listen(horseInfo, eventTypes.ugpSys_Info_horseUpgrade, ({ data: stage }) => this.showStage(stage))
    this.listen(horseInfo, eventTypes.ugpSys_Info_update, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.onBagChange)
    this.listen(app.eventBus, eventTypes.pop_update, this.updateDot)
  }

  // Shown stage: the present one, an earlier one or the next one

  private showStage(stage: number) {
    this.shownStage = stage
    const looks = gameData.templates.horseTemplateList.getChangeStyleList()
    const hasNext = looks[stage + 1] !== undefined && stage <= gameData.upgSysTotalInfo.horseInfo.stage
    setNxBtnEnabled(this.getChildByName('leftArrowBtn'), looks[stage - 1] !== undefined, 'iconNew/ui_arrowIcon12.png')
    setNxBtnEnabled(this.getChildByName('rightArrowBtn'), hasNext, 'iconNew/ui_arrowIcon13.png')
    const look = looks[stage]
    if (!look) return
    this.getChildByName('stage_icon').loadOutPic(ICONPATHTYPE.getStagePath(stage))
    if (look !== this.shownLook) this.showLook(look)
  }
  private showLook(look: number) {
    this.shownLook = look
    this.figure?.dispose()
    const { figureId = 0 } = gameData.templates.fashionTemplateList.getFashionInfo(look) ?? {}
    this.figure = newPanelFigure(figureId, this.getChildByName('horseNode'))
    this.getChildByName('nameImg').loadOutPic(`fashionName/fashionName${look}.png`)
  }

  // Progress

  private updateView() {
    const { horseInfo } = gameData.upgSysTotalInfo
    const { stage, level } = horseInfo
    const before = this.growth
    const growth = growthOf(horseInfo)
    this.growth = growth
    const { horseTemplateList } = gameData.templates
    const next = horseTemplateList.getNextItem(stage, level)
    if (next) {
      this.showFood(next)
      this.stars.setViewData(HORSE_LEVELS, level)
      this.expBar.setTween(before, growth, next.experience)
    } else this.showMaxLevelView()
    this.showProperties(horseTemplateList.getItem(stage, level), next)
    if (growth.level !== before.level) this.setAuto(false)
    if (!this.isLastDue) return this.continueAuto()
    this.isLastDue = false
    this.levelUpHorse()
  }
  private onBagChange() {
    const { stage, level } = gameData.upgSysTotalInfo.horseInfo
    const next = gameData.templates.horseTemplateList.getNextItem(stage, level)
    this.worn.update()
    if (next) this.showFood(next)
    this.continueAuto()
  }
  private showFood({ upgradeCost: [foodId = 0, count = 0] }: HorseTemplateInfo) {
    this.owned = gameData.bagInfo.getItemCountByTempId(foodId)
    this.needed = count
    this.food.setTempInfoId(foodId)
    this.getChildByName('_itemNum').setString(this.owned)
  }
  /** Shows only the attributes, which move to the middle. */
  private showMaxLevelView() {
    for (const name of ['cellImg', 'starNode', 'expNode', 'line0', 'upBtn', 'autoUpBtn'] as const) {
      this.getChildByName(name).setVisible(false)
    }
    this.getChildByName('maxLevelImg').setVisible(true)
    this.getChildByName('listView__1').setPositionY(LIST_ALONE)
  }
  /** `current` is `undefined` before the server has opened the mount. */
  private showProperties(current: HorseTemplateInfo | undefined, next: HorseTemplateInfo | undefined) {
    const properties = current?.baseAttr ?? []
    for (const [i, row] of this.properties.entries()) {
      const property = properties[i]
      if (property) row.setValue(property.id, property.value, 0, next?.baseAttr[i]?.value)
      else row.clear()
    }
    this.battlePower.setNum(PROPERTYTYPE.getTotalScore(properties))
  }

  // Feeding

  private continueAuto() {
    if (!this.owned) this.setAuto(false)
    if (this.isAuto) this.levelUpHorse()
  }
  private levelUpHorse() {
    const { feeding } = gameData.upgSysTotalInfo.horseInfo
    if (this.owned >= this.needed) return feeding.send(() => app.upgSysInfoMessageSender.sendHorseLevelUp())
    this.setAuto(false)
    say('道具数量不足!', COLORTYPE.red)
  }
  private setAuto(isAuto: boolean) {
    this.isAuto = isAuto
    this.getChildByName('autoUpBtn').setCaption(isAuto ? '取消一键' : '一键培养')
  }
  /** Starts or stops automatic feeding. Stopping still feeds once more. */
  private toggleAuto() {
    this.setAuto(!this.isAuto)
    this.isLastDue = !this.isAuto && gameData.upgSysTotalInfo.horseInfo.feeding.isPending
    this.levelUpHorse()
  }

  /** Stops automatic feeding when another tab opens. */
  override hide() {
    super.hide()
    this.setAuto(false)
  }

  private updateDot(event?: EventOf<'pop_update'>) {
    if (event?.data && event.data !== POPUPTYPE.HORSE_NEIDAN) return
    this.getChildByName('neidanBtn').setRedDot(waitingCount(POPUPTYPE.HORSE_NEIDAN))
  }
}

/** The levels of all stages add up, so that the bar can be animated across stages. */
const growthOf = ({ stage, level, experience }: UpgSysHorseInfo) => ({
  level: stage * HORSE_LEVELS + level,
  value: experience,
})
