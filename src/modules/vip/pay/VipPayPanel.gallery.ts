import { gameData } from '../../../core/app'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openRecharge } from '../../../ui/dialogs/purchase'

function page(name: string, isClaimable: number, daysLeft: number, bought: readonly number[] = []) {
  specimen('VipPayPanel', name, () => {
    becomePlayer()
    gameData.welfareInfo.payInfoUpdate(bought.map((productId) => ({ productId, count: 1 })))
    gameData.welfareInfo.bindYuanBaoGiftInfoUpdate(isClaimable, daysLeft)
    openRecharge()
  })
}

page('nothing bought', 0, 0)
page('gift waits', 1, 30, [1, 2, 3])
page('gift claimed', 0, 29, [1, 2, 3, 4, 5, 6, 7, 8])
