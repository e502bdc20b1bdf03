import { reportOnce } from '../../core/log'
import { type Answer, askOperator, intOf, textOf } from './operatorAnswer'
import type { ServerAreaInfo } from './ServerAreaInfo'

/** A game server from the operator's list. */
export class ServerItemInfo {
  title = ''
  state = 0
  /** Shown while the server is under maintenance. */
  msg = ''
  /** Whether players can buy anything on this server. */
  payOpen = false
  /** Host and port, if the list contains them. */
  ip = ''
  port = 0
  /** Players ahead in the queue. */
  queuePosition = 0
  /** Players behind in the queue. */
  queueWaiting = 0
  /** Players admitted per second. */
  queueRate = 0

  constructor(
    readonly id: number,
    readonly area: ServerAreaInfo,
  ) {}

  /** Missing values are taken from the area. */
  parse({ tt, msg, st, p, ip }: Answer) {
    const { area } = this
    this.title = textOf(tt)
    this.msg = textOf(msg) || area.msg
    this.state = intOf(st) || area.state
    this.payOpen = p === undefined ? area.payOpen : textOf(p) === '1'
    const [host = '', port, ...more] = textOf(ip).split(':')
    const isListed = host !== '' && intOf(port) > 0 && !more.length
    this.ip = isListed ? host : ''
    this.port = isListed ? intOf(port) : 0
    this.queuePosition = 0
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

  /**
   * Finds out the server's host and port. If the list does not contain them, requests them each time, together with the
   * queue. Calls either `found` or `failed`.
   */
  async getIPPort(found: (ip: string, port: number) => void, failed: () => void) {
    const lost = (error: unknown) => reportOnce('#getIPPort ERR', error)
    const address = this.port ? this : await this.askAddress().catch(lost)
    if (address) found(address.ip, address.port)
    else failed()
  }

  private async askAddress() {
    const answer = await askOperator(this.getAddressUrl())
    const ip = textOf(answer?.ip)
    const port = intOf(answer?.port)
    if (!ip || !port) throw new Error(`Server ${this.id} has no address`)
    this.queuePosition = intOf(answer?.position)
    this.queueWaiting = intOf(answer?.wait)
    this.queueRate = intOf(answer?.low)
    return { ip, port }
  }
}
