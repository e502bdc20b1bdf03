import { app, gameData } from '../../core/app'
import type { PetTemplateInfo } from '../../data/tables/PetTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { askToRecharge, canPay } from '../../ui/dialogs/purchase'

const itemName = (itemId: number) =>
  COLORTYPE.greenText(gameData.templates.itemTemplateList.getItem(itemId)?.name ?? '')

/** Extends a pet's time for an item that the player has, or else for ingots. */
export function askToExtend({ id, name, itemList, yuanbaoConsume }: PetTemplateInfo) {
  const { bagInfo, petInfo } = gameData
  const { dogTimelyItemTempId } = petInfo
  const hasTimelyItem = bagInfo.getItemCountByTempId(dogTimelyItemTempId) > 0
  const itemId = hasTimelyItem ? dogTimelyItemTempId : bagInfo.hasItems(itemList) ? itemList[0]?.[0] : undefined
  if (itemId !== undefined) {
    const text = app.languagePack.getText('rolePetUpgradeTips3', itemName(itemId), name)
    const okHandler = () => app.petMessageSender.callPet(id)
    return gameData.getItemAlert().show([text], { okHandler, itemId })
  }
  const text = `消耗${yuanbaoConsume}元宝，增加${name}的剩余天数？`
  const okHandler = () => {
    if (canPay(MONEYTYPE.yb, yuanbaoConsume)) app.petMessageSender.callPet(id, true)
    else askToRecharge()
  }
  gameData.ask(text, okHandler, { title: '提示' })
}

/** Asks for confirmation, because the upgraded pet replaces the plain one. */
export function askToUpgrade({ id, name, itemList }: PetTemplateInfo) {
  const plain = gameData.petInfo.getPreTempById(id)?.name ?? ''
  const texts = [
    app.languagePack.getText('rolePetUpgradeTips1', itemName(itemList[0]?.[0] ?? 0), plain, name),
    app.languagePack.getText(
      'rolePetUpgradeTips2',
      plain,
      name,
      COLORTYPE.greenText('继承'),
      COLORTYPE.greenText('剩余天数'),
    ),
  ]
  gameData.getItemAlert().show(texts, { okHandler: () => app.petMessageSender.callPet(id) })
}
