import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import type { Product } from '../../../data/tables/PayTemplateList'
import { ALERTTYPE } from '../../../data/types/AlertType'

/** The value of `indulgingState` before the player's age is known. */
const UNCHECKED = 0

/** Opens the operator's payment page. Purchases arrive from the game server, whatever the page reports. */
export function startPayment(product: Product) {
  const { gameConfig, loginInfo } = gameData
  const isOpen = loginInfo.getSelectedServer()?.payOpen && !gameConfig.isNoSdkOrTestSdk()
  if (!isOpen) return say('充值未开放，敬请期待！')
  if (gameData.indulgingState !== UNCHECKED) return app.sdk.pay(product, () => {})
  gameData.getAlert().show(ALERTTYPE.notice, '[0xFF0000]您还没有通过防沉迷系统验证，无法充值[-]', {
    title: '注意',
    okHandler: () => {
      if (gameData.indulgingState === UNCHECKED) app.sdk.popIndulgingView()
    },
  })
}
