import { type PageAnswer, PageResult, type PayOrder, Shell } from '../Shell'

/** A simulated device. Tests set its answers and check what the client has requested. */
export class HeadlessShell extends Shell {
  battery = -1
  charging = 0
  network = 0
  clipBoard = ''
  restarts = 0
  hasNewerClient = false
  loginAnswer: Parameters<PageAnswer> = [PageResult.done, '']
  payAnswer: Parameters<PageAnswer> = [PageResult.done, '']
  readonly payOrders: PayOrder[] = []
  private readonly backgroundWatchers: ((isHidden: boolean) => void)[] = []
  private networkChanged: (() => void) | undefined

  override getBattery() {
    return this.battery
  }
  override isCharging() {
    return this.charging
  }
  override getNetworkState() {
    return this.network
  }
  override setClipBoard(text: string) {
    this.clipBoard = text
  }
  override restart() {
    this.restarts++
  }
  override async isOutdated() {
    return this.hasNewerClient
  }
  override showLoginPage(_url: string, answered: PageAnswer) {
    answered(...this.loginAnswer)
  }
  override showPayPage(order: PayOrder, answered: PageAnswer) {
    this.payOrders.push(order)
    answered(...this.payAnswer)
  }

  override watchNetwork(changed: () => void) {
    this.networkChanged = changed
  }
  /** Simulates that the device changes from Wi-Fi to mobile data. 0 = it goes offline. */
  changeNetwork(state = 3) {
    this.network = state
    this.networkChanged?.()
  }
  override watchBackground(changed: (isHidden: boolean) => void) {
    this.backgroundWatchers.push(changed)
  }
  /** Simulates that the player switches to another application or returns. */
  setHidden(isHidden: boolean) {
    for (const changed of this.backgroundWatchers) changed(isHidden)
  }
}
