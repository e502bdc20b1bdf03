import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import type { TitleTemplateInfo } from '../../data/tables/TitleTemplateInfo'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { CountDownTimer, TimeFormat } from '../../ui/time/CountDownTimer'
import type { RoleModule } from './RoleModule'
import type { titlePanel2 } from './RoleTitleTabPanel.layout'
import { TitleListView } from './TitleListView'

const NAME_WIDTH = 114
const VALUE_WIDTH = 90
const ROW_HEIGHT = 41

/** All titles. The player can preview each above his own head. */
export class RoleTitleTabPanel extends NxBaseTabPanel<RoleModule, typeof titlePanel2> {
  private readonly list = this.getChildByName('itemView').addChild(new TitleListView((title) => this.select(title)))
  private readonly figure = this.getChildByName('characterView').addChild(
    new FigureEffectView(gameData.selfPlayerInfo.figureStyle),
  )
  private readonly battlePower = this.getChildByName('powerPos').addChild(new BattlePowerView())
  private readonly countDown = this.keep(new CountDownTimer())
  private readonly useBtn = this.getChildByName('useBtn')
  private properties: readonly PropertyItem[] = []
  private selected: TitleTemplateInfo | undefined
  /** Prevents a second tap from wasting another item. */
  private readonly activation = new OneRequest()

  constructor(place: TabPlace<RoleModule>) {
    super(place, 'titlePanel2.ExportJson')
    this.figure.setPosition(221, 182)
    this.battlePower.setType({ logo: 2 })
    this.countDown.setLabel(this.getChildByName('txtDue'), TimeFormat.words, 0, 'TitlePanel.text5')
    const ownedOnly = this.getChildByName('checkBox1')
    ownedOnly.setHandler(this, () => this.list.setOwnedOnly(ownedOnly.getSelectState()))
    onPress(this.getChildByName('totalBtn'), () => app.tipManager.showTitlePropertyTip())
    onPress(this.useBtn, () => this.wear(), { ignoresSecondTap: true })
    this.list.selectDefault()
    const { bagInfo, titleList, eventTypes } = gameData
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(titleList, eventTypes.playerInfo_currentTitleUpdate, this.updateView)
    this.listen(titleList, eventTypes.playerInfo_titleAdd, this.onTitleAdded)
    this.listen(titleList, eventTypes.playerInfo_titleRemove, this.updateView)
  }

  private select(title: TitleTemplateInfo) {
    this.selected = title
    this.figure.setTitle(title.id)
    this.showProperties(title)
    this.updateView()
  }
  private showProperties({ properties, toolId }: TitleTemplateInfo) {
    for (const row of this.properties) row.dispose()
    this.properties = properties.map(({ id, value }, i) => {
      const row = this.getChildByName('propertyPos').addChild(new PropertyItem(NAME_WIDTH, VALUE_WIDTH))
      row.setPosition(0, -i * ROW_HEIGHT)
      row.setValue(id, value)
      return row
    })
    this.battlePower.setNum(PROPERTYTYPE.getTotalScore(properties))
    const source = gameData.templates.itemTemplateList.getItem(toolId)?.getSourceText()
    this.getChildByName('getPathLabel').setString(source ?? '')
  }

  private onTitleAdded() {
    this.activation.answered()
    this.updateView()
  }
  /** Shows the possible action for the title and its remaining time. */
  private updateView() {
    const { selected } = this
    if (!selected) return
    const { titleList } = gameData
    const owned = titleList.getTitle(selected.id)
    const isWorn = titleList.currentTitleId === selected.id
    const canActivate = titleList.canActivate(selected)
    setNxBtnEnabled(this.useBtn, owned !== undefined || canActivate)
    this.useBtn.setCaption(owned ? (isWorn ? '卸下' : '佩戴') : canActivate ? '激活' : '未激活')
    const end = (selected.time > 0 && owned?.endTime) || 0
    this.countDown.startToDate(end - gameData.serverTime.getServerTimeSec(), () => this.showDue())
  }
  private showDue() {
    this.getChildByName('dueView').setVisible(this.countDown.getRemainSeconds() > 0)
  }

  /** Wears, takes off or activates the selected title. */
  private wear() {
    const { selected } = this
    if (!selected) return
    const { bagInfo, titleList } = gameData
    const { id, type, toolId } = selected
    if (titleList.getTitle(id)) {
      return app.selfDataMessageSender.sendWearTitle(type, titleList.currentTitleId === id ? 0 : id)
    }
    const item = bagInfo.getBagItemByTempId(toolId)
    if (item) this.activation.send(() => app.itemUseTester.tryUseItem(item))
  }
}
