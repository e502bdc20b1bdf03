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
  /** Where it listens, if the list says so. */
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

  /** Where the server listens. When the list does not say it, it is asked for each time, with its queue. One of the two is called. */
  async getIPPort(found: (ip: string, port: number) => void, failed: () => void) {
    const lost = (error: unknown) => reportOnce('#getIPPort ERR', error)
    const address = this.port ? this : await this.askAddress().catch(lost)
    if (address) found(address.ip, address.port)
    else failed()
  }

  private async askAddress() {
    const answer = await askOperator(this.getAddressUrl())
    const [ip, port] = [textOf(answer?.ip), intOf(answer?.port)]
    if (!ip || !port) throw new Error(`No address of server ${this.id}`)
    this.queuePosition = intOf(answer?.position)
    this.queueWaiting = intOf(answer?.wait)
    this.queueRate = intOf(answer?.low)
    return { ip, port }
  }
}
