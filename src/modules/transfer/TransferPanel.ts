import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { TRANSFER_PRICE } from '../../data/career/transferRules'
import { CareerTaskState } from '../../data/career/ZhuanZhiInfo'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { NAMETYPE } from '../../data/types/NameType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { askToRecharge, canPay } from '../../ui/dialogs/purchase'
import { onQuietPress } from '../../ui/display/onPress'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { TransferController } from './TransferController'
import type { transferPanel } from './TransferPanel.layout'
import { TransferStageView } from './TransferStageView'
import { TransferTabBtn } from './TransferTabBtn'

const places = ['uiPoint3', 'uiPoint4', 'uiPoint5'] as const
const TAB_DEPTH = 11
const HIGHEST_LEVEL = 3
/** The type of the career bonuses in the table. */
const CAREER_BONUS = 4
const TEXT_COLOR = 0x8b3213
/** Distance of the cross from the middle of the screen. Screens wider than `widest` show more next to the window. */
const CROSS = { x: 467, widest: 1280 }

/** The gains of the career levels, and the tasks for them. Its buttons are silent. */
export class TransferPanel extends BasePanel<typeof transferPanel> {
  private readonly info = gameData.zhuanZhiInfo
  private readonly gains = this.addChild(app.uiFactory.newRichLabel(301, '', TEXT_COLOR, 20))
  private readonly taskText = this.getChildByName('operaLayer').addChild(
    app.uiFactory.newRichLabel(312, '', TEXT_COLOR, 20),
  )
  private readonly tabs = places.map((name, i) => this.newTab(name, i + 1))
  private level = 0

  constructor(private readonly controller: TransferController) {
    super('transferPanel.ExportJson')
    const { selfPlayerInfo, eventTypes } = gameData
    this.gains.setPosition(773, 428)
    this.taskText.setPosition(13, 250)
    this.getChildByName('figurePos').addChild(new FigureEffectView(selfPlayerInfo.figureStyle))
    const closeBtn = this.getChildByName('closeBtn')
    closeBtn.setPositionX(Math.min(gameData.screenWidth, CROSS.widest) / 2 + CROSS.x)
    onQuietPress(closeBtn, () => this.dispose())
    onQuietPress(this.getChildByName('operaBtn'), () => this.onButton())
    onQuietPress(this.getChildByName('targetBtn'), () => this.keep(new TransferStageView(this.level)).show())
    onQuietPress(this.getChildByName('oneKeyBtn'), () => this.askToComplete())
    this.select(Math.min(selfPlayerInfo.careerLevel + 1, HIGHEST_LEVEL))
    this.listen(selfPlayerInfo, eventTypes.closeTransferPanel, this.dispose)
  }
  private newTab(place: (typeof places)[number], level: number) {
    const tab = this.addChild(new TransferTabBtn(level), TAB_DEPTH)
    const { x, y } = this.getChildByName(place)
    tab.setPosition(x, y - tab.height / 2)
    const ground = tab.getChildByName('selectBg')
    ground.addListener(ground, () => this.setData(level))
    return tab
  }

  // Display

  private setData(level: number) {
    if (level > 1 && !this.info.checkOneZhuanFinish(level - 1)) say('请完成上一级转职任务')
    else this.select(level)
  }
  private select(level: number) {
    const { career, careerLevel } = gameData.selfPlayerInfo
    this.level = level
    for (const tab of this.tabs) tab.setSelect(tab.level === level ? 2 : tab.level <= careerLevel + 1 ? 1 : 0)
    this.getChildByName('openSysLabel').setString(describe(`zhuan${level}function`))
    this.getChildByName('equipLabel').setString(describe(`zhuan${level}equip`))
    this.getChildByName('nameImg').loadOutPic(`transferName/transferName${level}${career}.png`)
    for (const name of ['oneKeyBtn', 'btnLabel1'] as const)
      this.getChildByName(name).setVisible(level === HIGHEST_LEVEL)
    const gains = gainsOf(level)
    this.gains.setVisible(gains !== '')
    if (gains) this.gains.setString(gains)
    this.updateTaskContent()
  }

  private updateTaskContent() {
    const { info, level } = this
    const task = info.getCurShowTaskTemp(level)
    if (!task) return
    const stage = NAMETYPE.toChineseNumber(info.getZhunJieDuan(level, task.id))
    this.getChildByName('taskTitleLabel').setString(`阶段${stage}：${task.title[0]}`)
    const isAccepted = info.getItemState(task.id) !== CareerTaskState.far
    this.taskText.setString(isAccepted ? task.targetContent : task.acceptTargetContent)
    this.getChildByName('operaBtn').setCaption(info.getCurBtnWord(level))
    const isFinished = info.checkOneZhuanFinish(level)
    this.getChildByName('operaLayer').setVisible(!isFinished)
    this.getChildByName('finished').setVisible(isFinished)
  }

  // Actions

  private onButton() {
    this.info.doCurTrigger(this.level)
    this.dispose()
  }

  private askToComplete() {
    const question = `请问是否愿意消耗${TRANSFER_PRICE}元宝直接完成转职？`
    gameData.ask(question, () => this.complete())
  }
  private complete() {
    if (!canPay(MONEYTYPE.yb, TRANSFER_PRICE)) return askToRecharge()
    this.controller.completing.send(() => app.commonMessageSender.oneKeyComplete())
    this.dispose()
  }
}

const describe = (key: string) => app.descriptionTable.getDescription(key)

/** Returns two attributes per line. The last two come first. */
function gainsOf(level: number) {
  const rows = gameData.templates.levelAddTemplateList.getListByType(CAREER_BONUS)
  const properties = rows?.findLast(({ lv_min }) => lv_min === level)?.propertyList
  if (!properties) return ''
  const gain = ({ id, value }: PropertyValueInfo) =>
    `${PROPERTYTYPE.getPropertyName(id)}[${COLORTYPE.greenStr}]+${value}[-]`
  const lines = [properties.slice(2, 4), properties.slice(0, 2)].map((pair) => pair.map(gain).join('  '))
  // The highest level has no description.
  return (level < HIGHEST_LEVEL ? [describe(`zhuan${level + 4}function`), ...lines] : lines).join('\n')
}
