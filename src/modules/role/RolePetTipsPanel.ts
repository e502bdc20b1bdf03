import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { PetAlert } from '../../data/pet/PetAlert'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { PromptPanel } from '../../hud/prompts/PromptPanel'
import { onPress } from '../../ui/display/onPress'
import type { rolePetAlertPanel } from './RolePetTipsPanel.layout'

/** The shops that sell more time for a pet. The other pets have none. */
const shops: Readonly<Record<number, number>> = { 1: PANELTABTYPE.shopTab3, 3: PANELTABTYPE.shopTab4 }

/** Warns that a pet has left or is about to. Offers to use items wait until it closes. */
export class RolePetTipsPanel extends PromptPanel<typeof rolePetAlertPanel> {
  private petId = 0

  constructor() {
    super('rolePetAlertPanel.ExportJson')
    app.mainPopTester?.quickUseIsShow(true)
    this.atEnd(() => app.mainPopTester?.quickUseIsShow(false))
    onPress(this.getChildByName('sureBtn'), () => this.onButton())
    onPress(this.getChildByName('btnClose'), () => this.dispose())
    this.listen(gameData.petInfo, gameData.eventTypes.petInfo_update, this.closeIfSolved)
  }

  /** Takes the reason and the pet's id. */
  setData([kind, petId]: readonly [kind: number, petId: number]) {
    this.petId = petId
    const isExpired = kind === PetAlert.expired
    const left = (gameData.petInfo.getRecord(petId)?.endTime ?? 0) - gameData.serverTime.getServerTimeSec()
    const hours = Math.floor(Math.max(0, left) / SECONDS.hour) + 1
    this.getChildByName('headImg').loadOutPic(`petOutPic/petHead${petId}.png`)
    this.getChildByName('txtTitle').setString(isExpired ? '' : '即将过期')
    this.getChildByName('txtDes').setString(isExpired ? '已过期' : `剩余不足${hours}小时`)
    this.getChildByName('sureBtn').setCaption(isExpired ? '前往购买' : '前往续费')
  }

  /** Closes the warning when the player has extended or upgraded the pet in its window. */
  private closeIfSolved() {
    const pet = gameData.petInfo.getRecord(this.petId)
    if (pet?.isBan || pet?.isEnoughTime()) this.dispose()
  }

  /** Opens the pet window if the player has the items for an extension, otherwise the shop. */
  private onButton() {
    const { petId } = this
    const price = gameData.templates.petTemplateList.getRecord(petId)?.itemList
    const shop = shops[petId]
    if (price && gameData.bagInfo.hasItems(price)) app.moduleManager.openModule(MODULETYPE.role, [PANELTABTYPE.rolePet])
    else if (shop) app.moduleManager.openModule(MODULETYPE.shop, [shop])
    this.dispose()
  }
}
