import { reportOnce } from '../../core/log'
import { type Answer, askOperator, intOf, textOf } from './operatorAnswer'
import type { ServerAreaInfo } from './ServerAreaInfo'

/** One game server of the operator's list. */
export class ServerItemInfo {
  title = ''
  state = 0
  /** Shown while the server is under maintenance. */
  msg = ''
  /** Whether anything can be bought there. */
  payOpen = false
  ip = ''
  port = 0
  /** Players before the next one, those behind, and how many are let in a second. */
  queuePosition = 0
  queueWaiting = 0
  queueRate = 0

  constructor(
    readonly id: number,
    readonly area: ServerAreaInfo,
  ) {}

  /** What the list does not say of a server holds for its area. */
  parse({ tt, msg, st, p, ip }: Answer) {
    const { area } = this
    this.title = textOf(tt)
    this.msg = textOf(msg) || area.msg
    this.state = intOf(st) || area.state
    this.payOpen = p === undefined ? area.payOpen : textOf(p) === '1'
    const [host, port, ...more] = textOf(ip).split(':')
    if (!host || !port || more.length) return
    this.ip = host
    this.port = intOf(port)
  }

  get name() {
    return `${this.area.name}${this.title}服`
  }
  getAreaId() {
    return this.area.id
  }
  getAddressUrl() {
    return this.area.url.replace('{0}', String(this.id))
  }

  /** Where the server listens; asked for when the list does not say it. One of the two is called. */
  async getIPPort(found: (ip: string, port: number) => void, failed: () => void) {
    if (!this.ip || !this.port) {
      try {
        await this.askAddress()
      } catch (error) {
        reportOnce('#getIPPort ERR', error)
        return failed()
      }
    }
    found(this.ip, this.port)
  }

  private async askAddress() {
    const answer = await askOperator(this.getAddressUrl())
    const [ip, port] = [textOf(answer?.ip), intOf(answer?.port)]
    if (!ip || !port) throw new Error(`No address of server ${this.id}`)
    this.ip = ip
    this.port = port
    this.queuePosition = intOf(answer?.position)
    this.queueWaiting = intOf(answer?.wait)
    this.queueRate = intOf(answer?.low)
  }
}
