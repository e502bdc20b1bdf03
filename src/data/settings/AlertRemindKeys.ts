import { gameData } from '../../core/app'
import { platform } from '../../platform/Platform'

/** Questions that the player has silenced for today. They are stored on the device for each role. */
export class AlertRemindKeys {
  // Questions before something is spent
  readonly COMPOSE_BIND = 'composeBind'
  readonly PARTNERSTRENGTHEN = 'partner_strengthen'
  readonly MIJINGSPENT = 'mijingspent'
  readonly MIJINGREST = 'mijingrest'
  readonly HUSONG_DOUBLE = 'HUSONG_DOUBLE'
  readonly WELFARE_WEEK_SIGN = 'WELFARE_WEEK_SIGN'
  readonly CLOUDBUY = 'CLOUDBUY'
  readonly QMXB_BUY1 = 'qmxb_buy1'
  readonly QMXB_BUY3 = 'qmxb_buy3'
  readonly QMXB_BUY4 = 'qmxb_buy4'
  readonly QMXB_BUY5 = 'qmxb_buy5'
  readonly SCORE_SHOP = 'scoreShop'
  /** Both treasure hunts share one question. */
  readonly MHXB_BUY1 = this.QMXB_BUY1
  readonly MHXB_BUY2 = 'mhxb_buy2'

  // Icons that glow once a day
  readonly CLOUDBUY1 = 'CLOUDBUY1'
  /** Whether the previous icon has started to glow a second time. */
  readonly CLOUDBUY2 = 'CLOUDBUY2'
  readonly EVERYDAY1 = 'EVERYDAY1'
  readonly SCENERECHARGE1 = 'SCENERECHARGE1'
  readonly SEVENDAYLEICONG = 'SEVENDAYLEICONG'
  readonly YBINVEST1 = 'YBINVEST1'
  readonly OPENACTIVITYICON = 'OPENACTIVITYICON'

  /** Whether the saved day is not today. An earlier day counts too, because the clock may have been set back. */
  isRemindDue(key: string) {
    const saved = Number(platform.store.readKV(storeKey(key)))
    const { serverTime } = gameData
    return !saved || serverTime.getDaysBetween(saved, serverTime.getServerTimeSec()) !== 0
  }
  saveRemindTime(key: string) {
    platform.store.writeKV(storeKey(key), String(gameData.serverTime.getServerTimeSec()))
  }
  clearRemindTime(key: string) {
    platform.store.writeKV(storeKey(key), '0')
  }
}

const storeKey = (key: string) => key + gameData.selfPlayerInfo.roleId
