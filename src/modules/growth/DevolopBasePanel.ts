import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import type { UpgSysDevelopInfo } from '../../data/upgrade/UpgSysDevelopInfo'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { onPress } from '../../ui/display/onPress'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { SkillGrid } from '../../ui/grids/SkillGrid'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import type { BaseModule } from '../../ui/panels/BaseModule'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { legibleColor } from '../../ui/text/legibleColor'
import { ClickItemGrid } from './ClickItemGrid'
import type { swordDevolopPanel } from './DevolopBasePanel.layout'

const skillPlaces = ['uiPoint3', 'uiPoint4', 'uiPoint5', 'uiPoint6', 'uiPoint7'] as const
const propertyPlaces = [
  'uiPoint8',
  'uiPoint9',
  'uiPoint10',
  'uiPoint11',
  'uiPoint12',
  'uiPoint13',
  'uiPoint14',
] as const
const feedPlaces = ['uiPoint15', 'uiPoint16', 'uiPoint17'] as const
const starPlaces = ['sword0', 'sword1', 'sword2', 'sword3', 'sword4', 'sword5', 'sword6', 'sword7', 'sword8'] as const

const LEVELS_IN_STAGE = 100
const LEVELS_IN_SEGMENT = 10
/** Each color is used for two stages. */
const stageColors = [0x245ebd, 0x8f26b7, 0xff7200, 0xe62e2e, 0xff49d8] as const

/** The differences between the systems. */
interface DevolopSettings {
  readonly info: UpgSysDevelopInfo
  /** The type in the table of levels and in requests. */
  readonly developType: number
  readonly stageNames: readonly string[]
  readonly skillTitle: string
  readonly expBarTitle: string
}

/** An item on the player's back or side grows by feeding. Nine stars lead to the next segment. */
export class DevolopBasePanel<M extends BaseModule = BaseModule> extends NxBaseTabPanel<M, typeof swordDevolopPanel> {
  private readonly battlePower = this.getChildByName('uiPoint0').addChild(new BattlePowerView())
  private readonly skills = skillPlaces.map((name) => this.getChildByName(name).addChild(new SkillGrid()))
  private readonly properties = propertyPlaces.map((name) => {
    const row = this.getChildByName(name).addChild(new PropertyItem(124, 100))
    row.setPosition(0, -14)
    return row
  })
  private readonly stars = starPlaces.map((name) => this.getChildByName(name))
  private readonly expBar = this.getChildByName('barPos').addChild(new ExpShowView(276, 23))
  private readonly feeds = feedPlaces.map((name, i) => this.getChildByName(name).addChild(new ClickItemGrid(i, this)))
  private useIndex = 0
  private figure: DisplayProxy | undefined
  /** If true, each answer triggers the next request. */
  private isAuto = false
  /** The level at which automatic feeding began. */
  private autoLevel = 0
  /** Whether the player stopped automatic feeding while a request was on its way. */
  private isLastDue = false

  constructor(
    place: TabPlace<M>,
    private readonly settings: DevolopSettings,
  ) {
    super(place, 'swordDevolopPanel.ExportJson')
    const { info, skillTitle, expBarTitle } = settings
    this.getChildByName('label0').setString(skillTitle)
    this.getChildByName('label2').setString(expBarTitle)
    for (const [i, cell] of this.feeds.entries()) cell.setTemplateInfo(this.feedAt(i))
    onPress(this.getChildByName('btn0'), () => !this.isAuto && this.develop())
    onPress(this.getChildByName('btn1'), () => this.toggleAuto(), { ignoresSecondTap: true })
    this.updateAnimation()
    this.refresh()
    this.setAuto(false)
    const { bagInfo, eventTypes, fashionInfo } = gameData
    this.listen(info, eventTypes.ugpSys_Info_update, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateUseItemView)
    this.listen(fashionInfo, eventTypes.fashion_wornUpdate, this.updateAnimation)
  }

  // Display

  /** Counts as level 1 before the server has opened the system. */
  private get level() {
    return Math.max(1, this.settings.info.level)
  }
  private levelRow(level: number) {
    return gameData.templates.sheathTemplateList.getInfoByLevelAndType(level, this.settings.developType)
  }

  private updateAnimation() {
    const { fashionInfo, templates } = gameData
    const look = fashionInfo.getFashionInfo(this.settings.info.type)?.getCurrentHuanxing() ?? 0
    const template = look ? templates.fashionTemplateList.getFashionInfo(look) : undefined
    this.figure?.dispose()
    this.figure = template && newPanelFigure(template.figureId, this.getChildByName('uiPoint2'), { large: true })
  }

  /** `before` contains the previous values, from which bar and stars are animated. */
  private refresh(before?: UpgSysDevelopInfo['oldExpData']) {
    this.updateSkillView()
    this.updatePropertyView()
    this.updateUseItemView()
    this.refreshLabel(before)
    this.updateExpView(before)
  }

  private updateSkillView() {
    const { skillIdList } = this.settings.info
    for (const [i, cell] of this.skills.entries()) {
      const skill = skillIdList[i]
      cell.setVisible(skill !== undefined)
      if (!skill) continue
      cell.setSkillInfo(gameData.templates.skillTemplateList.getSkill(skill.id))
      cell.setLocked(skill.flag === 0)
    }
  }

  private updatePropertyView() {
    const { level } = this
    const current = this.levelRow(level)?.propertyList ?? []
    const coming = this.levelRow(level + 1)?.propertyList ?? []
    const added = coming.slice(current.length).map(({ id }) => ({ id, value: 0, maxValue: 0 }))
    const shown = [...current, ...added]
    for (const [i, row] of this.properties.entries()) {
      const property = shown[i]
      if (property) row.setValue(property.id, property.value, property.maxValue, coming[i]?.value)
      else row.clear()
    }
    this.battlePower.setNum(PROPERTYTYPE.getTotalScore(current))
  }

  private refreshLabel(before?: UpgSysDevelopInfo['oldExpData']) {
    const { stageNames } = this.settings
    const steps = this.level - 1
    const stage = Math.min(Math.floor(steps / LEVELS_IN_STAGE), stageNames.length - 1)
    const segment = Math.floor((steps % LEVELS_IN_STAGE) / LEVELS_IN_SEGMENT)
    const label = this.getChildByName('label4')
    label.setString(`${stageNames[stage]}${segment}段`)
    label.setColor(legibleColor(stageColors[Math.floor(stage / 2)] ?? COLORTYPE.pink, COLORTYPE.brown))

    const lit = steps % LEVELS_IN_SEGMENT
    for (const [i, star] of this.stars.entries()) star.setFrame(`iconNew/ui_startIcon${i < lit ? 1 : 0}.png`)
    const container = this.stars[lit - 1]
    if (!container || !before || before[0] < 0 || before[0] === this.level) return
    const position = { x: container.width / 2, y: container.height / 2 }
    app.effectFactory.attachEffect(FIGURETYPE.SWARD_STAR_EFFECT, { position, container, depth: 5 })
  }

  /** At the highest level, the bar shows the experience gathered since. */
  private updateExpView(before?: UpgSysDevelopInfo['oldExpData']) {
    const { level } = this
    const { exp } = this.settings.info
    const next = this.levelRow(level + 1)
    const maximum = next?.needExp ?? exp
    if (before)
      this.expBar.setTween({ level: Math.max(1, before[0]), value: before[1] }, { level, value: exp }, maximum)
    else this.expBar.setNum(exp, maximum)
    for (const name of ['label6', 'btn0', 'btn1', ...feedPlaces] as const) {
      this.getChildByName(name).setVisible(next !== undefined)
    }
    this.getChildByName('maxLevelImg_0').setVisible(!next)
  }

  // Feed

  private feedAt(index: number) {
    return gameData.templates.itemTemplateList.getItem(this.settings.info.useItemTempIdList[index] ?? 0)
  }
  private countOf(index: number) {
    return gameData.bagInfo.getItemCountByTempId(this.settings.info.useItemTempIdList[index] ?? 0)
  }

  /** Keeps the selected feed while there is any, otherwise selects the first available one. */
  private updateUseItemView() {
    for (const [i, cell] of this.feeds.entries()) cell.setNumLabelValue(this.countOf(i))
    const first = this.feeds.findIndex((_, i) => this.countOf(i) > 0)
    this.selectUseItem(this.countOf(this.useIndex) > 0 ? this.useIndex : Math.max(0, first), false)
  }
  selectUseItem(index: number, isClick: boolean) {
    this.useIndex = index
    for (const [i, cell] of this.feeds.entries()) cell.setSelect(i === index, isClick)
    const { name = '', quality } = this.feedAt(index) ?? {}
    const label = this.getChildByName('label6')
    label.setString(`使用${name}`)
    label.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.brown))
  }

  private develop() {
    const feed = this.feedAt(this.useIndex)
    if (feed && this.countOf(this.useIndex) > 0) {
      const { developType, info } = this.settings
      info.feeding.send(() => app.upgSysInfoMessageSender.sendSheathDevelop(feed.templateId, 1, developType))
      return
    }
    this.setAuto(false)
    say('道具数量不足', COLORTYPE.red)
  }
  private setAuto(isAuto: boolean) {
    this.isAuto = isAuto
    this.autoLevel = this.level
    this.getChildByName('btn1').setCaption(isAuto ? '取消一键' : '一键提升')
  }
  /** Starts or stops automatic feeding. Stopping still feeds one more item. */
  private toggleAuto() {
    this.setAuto(!this.isAuto)
    this.isLastDue = !this.isAuto && this.settings.info.feeding.isPending
    this.develop()
  }

  private updateView() {
    this.refresh(this.settings.info.oldExpData)
    // Automatic feeding stops at the next level and at the highest one.
    const { level } = this
    if (level !== this.autoLevel || !this.levelRow(level + 1)) this.setAuto(false)
    if (!this.isAuto && !this.isLastDue) return
    this.isLastDue = false
    this.develop()
  }
}
