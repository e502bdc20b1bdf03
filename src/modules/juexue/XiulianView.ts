import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import { getDotValue } from '../../core/utils/numberTexts'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { isMeridianLit } from '../../data/juexue/meridians'
import type { XiulianTemplateInfo } from '../../data/tables/XiulianTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { CaptionMode } from '../../ui/bars/caption'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { SkillGrid } from '../../ui/grids/SkillGrid'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { legibleColor } from '../../ui/text/legibleColor'
import { basicPower } from '../growth/Looks'
import { JingmaiView } from './JingmaiView'
import type { xiulianView } from './XiulianView.layout'

const MAX_PROPERTIES = 7
const NAME_WIDTH = 70
const VALUE_WIDTH = 70
const skillPlaces = ['skillImg0', 'skillImg1', 'skillImg2', 'skillImg3'] as const
const ordinary = [
  'upMyCount',
  'upNeedCount',
  'upMyCountDesc',
  'upNeedCountDesc',
  'xiulianBtn',
  'succeedDesc',
  'succeedChance',
] as const
const breakthrough = [
  'breakMyCount',
  'breakNeedCount',
  'breakMyCountDesc',
  'breakNeedCountDesc',
  'breakBtn',
  'cellImg',
  'progressNode',
] as const

/** The cultivation of a manual. Nine acupoints are lit one by one, then a breakthrough leads to the next meridian. */
export class XiulianView extends NxNode<typeof xiulianView> {
  private readonly jingmaiView = this.getChildByName('jingmaiNode').addChild(new JingmaiView())
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  private readonly progressBar = this.getChildByName('progressNode').addChild(
    new ExpShowView(303, 24, CaptionMode.percent),
  )
  private readonly itemGrid = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid())
  private readonly rows = Array.from({ length: MAX_PROPERTIES }, () => new PropertyItem(NAME_WIDTH, VALUE_WIDTH))
  private readonly skills = skillPlaces.map((name) => this.getChildByName(name).addChild(new SkillGrid()))
  private groupId = -1
  private isTop = false
  /** The number of materials at the last refresh. */
  private haveNum = 0
  private needNum = 0

  constructor() {
    super('xiulianView.ExportJson')
    this.itemGrid.setShowCount(false)
    for (const skill of this.skills) skill.setIsShowGround(false)
    const list = this.getChildByName('listView__1')
    list.setTouchEnabled(false)
    for (const row of this.rows) list.pushItem(row)
    onPress(this.getChildByName('xiulianBtn'), () => this.xiulianHandler())
    onPress(this.getChildByName('breakBtn'), () => this.tupoHandler())
    const { bagInfo, eventTypes, juexueInfo, selfPlayerInfo } = gameData
    this.listen(juexueInfo, eventTypes.playerInfo_updateJuexue, this.updateView)
    // Auto-fight continues behind the window and brings materials and insight.
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.updateSelfYueliNum, this.updateView)
  }

  setData(groupId: number) {
    this.groupId = groupId
    this.getChildByName('skillName_1').setString(app.languagePack.getText(`juexueTitle${groupId}`))
    this.updateView()
  }

  private updateView() {
    const { groupId } = this
    const { juexueInfo, templates } = gameData
    const { juexueStage: stage = 0, juexueExp = 0 } = juexueInfo.myJuexueList.get(groupId) ?? {}
    const stages = templates.xiulianTemplateList
    const current = stages.getTempInfo(groupId, stage)
    const next = stages.getTempInfo(groupId, stage + 1)
    this.isTop = stage > 0 && !next
    this.jingmaiView.setJingmaiLv(stage)
    this.getChildByName('jingmaiTitle').setString(app.languagePack.getText(`xiulianTxt${Math.floor(stage / 10) + 1}`))
    this.getChildByName('xiulianBtn').setRedDot(juexueInfo.checkSingleXiulianRedDot(groupId))
    // Before the first stage, show the skills of the next one.
    this.showSkills((current ?? next)?.activeSkillIds)
    this.showProperties(current?.propertyList ?? [], (next ?? current)?.propertyList ?? [])
    this.showStep(next ?? current, isMeridianLit(stage) && !this.isTop, juexueExp)
  }

  private showSkills(unlocked: readonly number[] = []) {
    const { skillTemplateList, xiulianTemplateList } = gameData.templates
    const ids = xiulianTemplateList.getJuexueActiveList(this.groupId) ?? []
    for (const [i, grid] of this.skills.entries()) {
      const id = ids[i]
      grid.setVisible(id !== undefined)
      if (id === undefined) continue
      grid.setSkillInfo(skillTemplateList.getSkill(id))
      grid.setLocked(!unlocked.includes(id))
    }
  }

  /** Shows the attributes of the manual and their increase at the next stage. */
  private showProperties(present: readonly PropertyValueInfo[], coming: readonly PropertyValueInfo[]) {
    this.battlePower.setNum(sumOf(present, basicPower), false)
    const added = coming.filter(({ id }) => !present.some((known) => known.id === id))
    const shown = [...present, ...added.map(({ id, maxValue }) => ({ id, value: 0, maxValue }))]
    for (const [i, row] of this.rows.entries()) {
      const property = shown[i]
      if (!property) {
        row.clear()
        continue
      }
      const { id, value, maxValue } = property
      row.setValue(id, value, maxValue, coming.find((next) => next.id === id)?.value)
    }
  }

  private showStep(step: XiulianTemplateInfo | undefined, isBreakthrough: boolean, progress: number) {
    const { bagInfo, selfPlayerInfo } = gameData
    const [itemId = 0, count = 0] = step?.cost ?? []
    this.needNum = count
    this.haveNum = isBreakthrough ? bagInfo.getItemCountByTempId(itemId) : selfPlayerInfo.yueliNum
    for (const name of ordinary) this.getChildByName(name).setVisible(!isBreakthrough)
    for (const name of breakthrough) this.getChildByName(name).setVisible(isBreakthrough)
    this.getChildByName('succeedChance').setString(`${step?.succeedChannce ?? 0}%`)
    this.itemGrid.setTempInfoId(itemId)
    this.progressBar.setNum(progress, step?.processMax ?? 0)
    const [own, needed] = isBreakthrough
      ? (['breakMyCount', 'breakNeedCount'] as const)
      : (['upMyCount', 'upNeedCount'] as const)
    const color = this.haveNum >= count ? COLORTYPE.green : COLORTYPE.red
    this.getChildByName(own).setString(getDotValue(this.haveNum))
    this.getChildByName(own).setColor(legibleColor(color, COLORTYPE.brown))
    this.getChildByName(needed).setString(getDotValue(count))
  }

  private xiulianHandler() {
    if (this.isTop) say('当前已达最高境界。')
    else if (this.haveNum < this.needNum) say('阅历不足，终止修炼。')
    else gameData.juexueInfo.takeStep(this.groupId, () => app.selfDataMessageSender.sendActiveMeridian(this.groupId))
  }
  private tupoHandler() {
    if (this.haveNum < this.needNum) say('材料不足')
    else gameData.juexueInfo.takeStep(this.groupId, () => app.selfDataMessageSender.sendBreachMeridian(this.groupId))
  }
}
