import { VoiceBox } from './VoiceBox'

/** How a page of the operator ended. */
export const PageResult = { done: 0, failed: 1, cancelled: 2 } as const
export type PageResult = (typeof PageResult)[keyof typeof PageResult]
/** With whatever else the page says. */
export type PageAnswer = (result: PageResult, values: string) => void

/** What the operator is told of the player. */
export interface PlayerReport {
  roleId: number
  roleName: string
  level: number
  yb: number
  serverId: number
  serverName: string
  vipLevel: number
  shortAccount: string
  /** Seconds. */
  createTime: number
  levelUpTime: number
  totalRecharge: number
  rechargeValue2: number
}

/** What the payment page is given, in its order. */
export interface PayOrder {
  serverId: number
  roleId: number
  shortAccount: string
  roleName: string
  level: number
  vipLevel: number
  price: number
  unit: string
  /** Ingots. */
  count: number
  /** The operator's mark of this payment. */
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
 * The device and the operator's shell around the client. These answers are those of a device that can do nothing of it;
 * each host replaces what it can.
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
  /** Percent, or −1. */
  getBattery() {
    return -1
  }
  /** 1 while it charges. */
  isCharging() {
    return 0
  }
  /** 0 none, 1 some, 2 Wi-Fi, 3 mobile data. */
  getNetworkState() {
    return 0
  }
  setClipBoard(_text: string) {}
  /** Keeps the screen on. */
  startLock() {}
  changeHostToIp(host: string) {
    return host
  }
  /** Notices of the device while the client is closed. */
  regNotify(_roleId: number) {}
  /** Tells when the client goes to the background, and when it is back. */
  watchBackground(_changed: (isHidden: boolean) => void) {}
  /** Loads the whole client anew. */
  restart() {}

  // The device's own text input, in place of the client's

  isSupportKeyboard() {
    return false
  }
  showKeyboard(_text: string, _confirmed: (text: string) => void) {}
  hideKeyBoard() {}

  // Operator

  /** Answers with "key=value&key=value", percent-encoded. */
  showLoginPage(_url: string, answered: PageAnswer) {
    answered(PageResult.failed, '')
  }
  /** Names the login service of this kind of client. */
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
  /** The check of the player's age; tells its outcome, 0 for not passed. */
  popIndulgingView(_answered: (state: number) => void) {}
}
