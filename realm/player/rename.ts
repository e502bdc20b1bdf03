import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RenameAnswer, RenamePayment, RenameRequest } from '../../src/net/activity/activityMessages'
import { RoleNameAnswer } from '../../src/net/scene/roleMessages'
import { bagOf } from '../bag/bagOf'
import { refuseNickName } from '../login/names'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { sceneRoleOf } from '../scene/SceneRole'

/** A new name costs a card or its price in ingots. */
export function rename(realm: Realm) {
  const { itemTemplateList, shopTemplateList } = realm.templates
  const { renameCard } = itemTemplateList

  function isPaid(player: Player, way: number) {
    if (way === RenamePayment.card) return bagOf(player.role).take(renameCard, 1)
    const price = shopTemplateList.getLabaShopItemByTempId(renameCard)?.price
    // Checks the balance before paying, so that the player reads only one refusal.
    return price !== undefined && player.role.money.yb >= price && pay(player, MONEYTYPE.yb, price)
  }
  realm.on(RenameRequest, (player, { way, name }) => {
    const { role } = player
    const refusal = refuseNickName(realm, role, name) ?? (isPaid(player, way) ? undefined : '改名帖或元宝不足')
    bagOf(role).send(player)
    if (!refusal) {
      role.roleName = name
      const unmarried = { spouseId: 0, marryType: 0, unused: undefined }
      sceneRoleOf(role).send(RoleNameAnswer, { roleId: role.roleId, name, ...unmarried })
    }
    player.send(RenameAnswer, { way, text: refusal ?? '改名成功' })
  })
}
