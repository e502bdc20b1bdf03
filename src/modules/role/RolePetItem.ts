import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import type { PetTemplateInfo } from '../../data/tables/PetTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { getRemainTime } from '../../ui/time/remainTime'
import type { rolePetTabPanelItem } from './RolePetTabPanel.layout'

const SCALE = 0.8
const RISE = 81

/** A pet and its state. It is animated while selected. */
export class RolePetItem extends NxNode<typeof rolePetTabPanelItem> {
  private readonly figure
  private readonly status = this.addChild(app.uiFactory.newRichLabel(0, '', COLORTYPE.white, 22, false), 12)
  private readonly counter = this.keep(new SecondCounter(() => this.showStatus()))

  constructor(readonly pet: PetTemplateInfo) {
    super('rolePetTabPanelItem.ExportJson')
    this.getChildByName('img_3').loadOutPic(`petOutPic/petName${pet.id}.png`)
    this.status.setNodeContentSize()
    this.status.setAnchorPoint(0.5, 0.5)
    this.status.setPosition(this.getChildByName('band').x, this.getChildByName('band').y)
    this.figure = this.newFigure()
    this.updateData()
    const { bagInfo, eventTypes, petInfo } = gameData
    this.listen(petInfo, eventTypes.petInfo_update, this.updateData)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateData)
  }
  private newFigure() {
    const { figureId = 0 } = gameData.templates.fashionTemplateList.getFashionInfo(this.pet.style_bin) ?? {}
    const figure = newPanelFigure(figureId, this.getChildByName('point0'))
    figure?.setScale(figure.getScaleX() * SCALE)
    figure?.setPositionY(figure.getPosY() + RISE)
    figure?.setFiguresLoadedFirstFrame(true)
    figure?.stopNewAction()
    return figure
  }

  setSelect(selected: boolean) {
    this.getChildByName('img_0').setVisible(selected)
    if (selected) this.figure?.startNewAction()
    else this.figure?.stopNewAction()
  }

  private updateData() {
    const { endTime = 0, isPlay = false } = gameData.petInfo.getRecord(this.pet.id) ?? {}
    this.getChildByName('img_2').setVisible(isPlay)
    this.counter.startToDate(endTime - gameData.serverTime.getServerTimeSec())
  }
  private showStatus() {
    this.status.setString(this.statusText)
  }
  private get statusText() {
    const { petInfo, selfPlayerInfo } = gameData
    const { id, active_career } = this.pet
    const owned = petInfo.getRecord(id)
    if (selfPlayerInfo.careerLevel < active_career) return '巅峰1级开启'
    if (!owned) return petInfo.canCall(id) ? `[${COLORTYPE.greenStr}]可召唤[-]` : '未召唤'
    if (owned.isBan) return '已晋升'
    if (!owned.endTime) return app.languagePack.getText('TitlePanel.text3')
    const left = getRemainTime(owned.endTime)
    return left ? `剩余${left}` : '过期'
  }
}
