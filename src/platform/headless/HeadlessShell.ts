import { type PageAnswer, PageResult, type PayOrder, Shell } from '../Shell'

/** A device for tests, which set its answers and see what the client asked of it. */
export class HeadlessShell extends Shell {
  battery = -1
  charging = 0
  network = 0
  clipBoard = ''
  restarts = 0
  loginAnswer: Parameters<PageAnswer> = [PageResult.done, '']
  payAnswer: Parameters<PageAnswer> = [PageResult.done, '']
  readonly payOrders: PayOrder[] = []
  private backgroundChanged: ((isHidden: boolean) => void) | undefined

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
  override showLoginPage(_url: string, answered: PageAnswer) {
    answered(...this.loginAnswer)
  }
  override showPayPage(order: PayOrder, answered: PageAnswer) {
    this.payOrders.push(order)
    answered(...this.payAnswer)
  }

  override watchBackground(changed: (isHidden: boolean) => void) {
    this.backgroundChanged = changed
  }
  /** As when the player leaves for another application, or returns. */
  setHidden(isHidden: boolean) {
    this.backgroundChanged?.(isHidden)
  }
}
