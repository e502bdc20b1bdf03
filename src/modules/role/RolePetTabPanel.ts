import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { strSplitToPropertyValues } from '../../data/items/splitItems'
import type { PetTemplateInfo } from '../../data/tables/PetTemplateInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { askToExtend, askToUpgrade } from './petQuestions'
import type { RoleModule } from './RoleModule'
import { RolePetItem } from './RolePetItem'
import type { rolePetTabPanel } from './RolePetTabPanel.layout'

const places = ['point_0', 'point_1', 'point_2', 'point_3'] as const
const types: Readonly<Record<number, string>> = { 1: '经验辅助型', 2: '战斗辅助型' }
const MAX_PROPERTIES = 4
const NAME_WIDTH = 110
const VALUE_WIDTH = 70

/** The companion pets. They can be called, sent along, extended and finally upgraded. */
export class RolePetTabPanel extends NxBaseTabPanel<RoleModule, typeof rolePetTabPanel> {
  private readonly cards: readonly RolePetItem[]
  private selected: PetTemplateInfo | undefined

  constructor(place: TabPlace<RoleModule>) {
    super(place, 'rolePetTabPanel.ExportJson')
    const { bagInfo, eventTypes, petInfo, templates } = gameData
    this.cards = places.flatMap((name, i) => {
      const pet = templates.petTemplateList.getRecord(templates.petTemplateList.getIdList()[i] ?? 0)
      if (!pet) return []
      const card = this.getChildByName(name).addChild(new RolePetItem(pet))
      onPress(card, () => this.setCurInfo(pet.id))
      return card
    })
    onPress(this.getChildByName('btn_0'), () => this.selected && app.petMessageSender.petInThePlay(this.selected.id))
    onPress(this.getChildByName('btn_1'), () => this.callPet(), { ignoresSecondTap: true })
    onPress(this.getChildByName('goToBuyBtn'), () => this.goToBuy())
    this.setCurInfo(this.defaultId)
    this.listen(petInfo, eventTypes.petInfo_update, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
  }

  /** The pet that is selected at first: one that can be called, or else one that is not on the map. */
  private get defaultId() {
    const { petInfo } = gameData
    const callable = this.cards.find(({ pet }) => petInfo.canCall(pet.id))
    const waiting = [...petInfo.petList.keys()].filter((id) => id !== petInfo.currentIdInPlay)
    return callable?.pet.id ?? (waiting.length ? Math.min(...waiting) : 1)
  }

  private setCurInfo(petId: number) {
    this.selected = this.cards.find(({ pet }) => pet.id === petId)?.pet
    for (const card of this.cards) card.setSelect(card.pet === this.selected)
    if (this.selected) this.showPet(this.selected)
    this.updateView()
  }

  private showPet(pet: PetTemplateInfo) {
    this.getChildByName('img_7').loadOutPic(`petOutPic/petHead${pet.id}.png`)
    this.getChildByName('label_2').setString(pet.name)
    this.getChildByName('label_3').setString(`类别：${types[pet.type] ?? ''}`)
    this.getChildByName('label_4').setString(`职业：${CAREERSEXTYPE.getCareerName(pet.careerSex, 0)}`)
    this.getChildByName('label_5').setString(pet.describe)
    this.showProperties(pet)
  }
  /** Lists its own attributes, then those of its buff, then whether it picks up items. */
  private showProperties({ propertyList, buffId, isAutoPick }: PetTemplateInfo) {
    const list = this.getChildByName('propertysListView')
    const [brought] = strSplitToPropertyValues(gameData.templates.buffTemplateList.getBuffById(buffId)?.script)
    const properties = brought ? [...propertyList, brought] : propertyList
    list.removeAllItems()
    for (const { id, value } of properties.slice(0, MAX_PROPERTIES)) {
      const row = new PropertyItem(NAME_WIDTH, VALUE_WIDTH)
      row.setValue(id, value)
      list.pushItem(row)
    }
    if (!isAutoPick || properties.length >= MAX_PROPERTIES) return
    const row = new PropertyItem()
    row.setString('自动拾取')
    list.pushItem(row)
  }

  /** Shows the possible actions for the selected pet. */
  private updateView() {
    const { selected } = this
    if (!selected) return
    const owned = gameData.petInfo.getRecord(selected.id)
    const play = this.getChildByName('btn_0')
    const call = this.getChildByName('btn_1')
    play.setVisible(owned !== undefined && !owned.isBan && !owned.isPlay)
    const { caption, isEnabled } = callState(selected.id)
    call.setVisible(caption !== undefined)
    call.setCaption(caption)
    setNxBtnEnabled(call, isEnabled)
  }

  /** Also called by the guide. */
  private callPet() {
    const { selected } = this
    if (!selected || !callState(selected.id).isEnabled) return
    const { petInfo } = gameData
    const { id } = selected
    const owned = petInfo.getRecord(id)
    if (owned?.isBan) app.petMessageSender.changePet(id, !owned.lookApplied)
    else if (owned) askToExtend(selected)
    else if (petInfo.isUpgraded(id)) askToUpgrade(selected)
    else app.petMessageSender.callPet(id)
  }
  private goToBuy() {
    const { shopTab3, shopTab4 } = PANELTABTYPE
    const isUpgraded = this.selected && gameData.petInfo.isUpgraded(this.selected.id)
    app.moduleManager.openModule(MODULETYPE.shop, [isUpgraded ? shopTab3 : shopTab4])
    this.module.controller.dispose()
  }

  protected override vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_ZHAOHUAN_DOG) this.callPet()
  }
}

/** Returns the lower button's caption, `undefined` if it has no use. */
function callState(id: number): { caption?: string; isEnabled: boolean } {
  const { petInfo } = gameData
  const owned = petInfo.getRecord(id)
  if (!owned) {
    const isEnabled = petInfo.canCall(id)
    return { caption: isEnabled ? '召唤' : '未召唤', isEnabled }
  }
  if (!owned.isBan) {
    const isEnabled = !owned.isEnoughTime()
    return { caption: isEnabled ? '延长时间' : '已召唤', isEnabled }
  }
  // The look can only be applied while the pet's previous form is on the map.
  if (!petInfo.getPreInfoById(id)?.isPlay) return { isEnabled: false }
  return { caption: owned.lookApplied ? '取消幻化' : '幻化外形', isEnabled: true }
}
