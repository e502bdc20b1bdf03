import { VoiceBox } from './VoiceBox'

/** How one of the operator's pages ended. */
export const PageResult = { done: 0, failed: 1, cancelled: 2 } as const
export type PageResult = (typeof PageResult)[keyof typeof PageResult]
/** `values` is whatever else the page returns. */
export type PageAnswer = (result: PageResult, values: string) => void

/** Data about the player for the operator. */
export interface PlayerReport {
  roleId: number
  roleName: string
  level: number
  yb: number
  serverId: number
  serverName: string
  vipLevel: number
  shortAccount: string
  /** In seconds since 1970. */
  createTime: number
  levelUpTime: number
  totalRecharge: number
  rechargeValue2: number
}

/** The data for the payment page, which gets it in this order. */
export interface PayOrder {
  serverId: number
  roleId: number
  shortAccount: string
  roleName: string
  level: number
  vipLevel: number
  price: number
  unit: string
  /** The number of ingots. */
  count: number
  /** The operator's id for this payment. */
  order: string
  payUrl: string
  yb: number
  clubName: string
  serverName: string
  productId: string
  text: string
  version: string
}

/**
 * The device and the operator's shell around the client. This class is for a device that supports none of it; hosts
 * override what they support.
 */
export class Shell {
  readonly voice: VoiceBox = new VoiceBox()

  // Device

  getDeviceName() {
    return ''
  }
  getMacAddress() {
    return ''
  }
  /** In percent. −1 = unknown. */
  getBattery() {
    return -1
  }
  /** 1 = charging. */
  isCharging() {
    return 0
  }
  /** 0 = offline, 1 = other, 2 = Wi-Fi, 3 = mobile data. */
  getNetworkState() {
    return 0
  }
  /** Calls back when the device goes offline, is online again, or uses another network. */
  watchNetwork(_changed: () => void) {}
  setClipBoard(_text: string) {}
  /** Keeps the screen on. */
  startLock() {}
  changeHostToIp(host: string) {
    return host
  }
  /** Registers the role for notifications while the client is closed. */
  regNotify(_roleId: number) {}
  /** Calls back when the client goes to the background and when it returns. */
  watchBackground(_changed: (isHidden: boolean) => void) {}
  /** Reloads the whole client. */
  restart() {}
  /** Identifies the running build of the client. */
  getBuild() {
    return ''
  }
  /** Resolves to whether `restart` would load another build. */
  async isOutdated() {
    return false
  }

  // The device's own text input, which replaces the client's where it is supported

  isSupportKeyboard() {
    return false
  }
  showKeyboard(_text: string, _confirmed: (text: string) => void) {}
  hideKeyBoard() {}

  // Operator

  /** Calls back with percent-encoded "key=value&key=value". */
  showLoginPage(_url: string, answered: PageAnswer) {
    answered(PageResult.failed, '')
  }
  /** The name of the login service for this type of client. */
  getLoginScriptName() {
    return 'web'
  }
  getAccountDisplayName(account: string) {
    return account
  }
  enterSnsCenter() {}
  logout(ended: () => void) {
    ended()
  }
  setAccessToken(_shortAccount: string, _token: string) {}
  setPlayerInfo(_player: PlayerReport) {}
  enterGameServer(_player: PlayerReport) {}
  createRole(_player: PlayerReport) {}
  reportLevelChange(_level: number) {}
  showPayPage(_order: PayOrder, answered: PageAnswer) {
    answered(PageResult.failed, '')
  }
  /** Checks the player's age. The state is 0 if the player did not pass. */
  popIndulgingView(_answered: (state: number) => void) {}
}
