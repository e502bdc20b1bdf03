import { type Answer, intOf, isAnswer, textOf } from './operatorAnswer'
import { ServerItemInfo } from './ServerItemInfo'

/** A group of game servers. */
export class ServerAreaInfo {
  /** Default for the area's servers, like `msg` and `payOpen`. */
  state = 0
  /** The address that returns a server's host and port. {0} is the server's id. */
  url = ''
  name = ''
  msg = ''
  payOpen = false
  /** Newest first. */
  serverList: readonly ServerItemInfo[] = []

  constructor(readonly id: number) {}

  /** Updates known servers and adds new ones. */
  parse({ ai, sl }: Answer) {
    const { st, pre, suf, name, msg, p } = isAnswer(ai) ? ai : {}
    this.state = intOf(st)
    this.url = `${textOf(pre)}{0}${textOf(suf)}`
    this.name = textOf(name)
    this.msg = textOf(msg)
    this.payOpen = textOf(p) === '1'
    for (const server of [sl].flat()) if (isAnswer(server)) this.addServer(server)
    this.serverList = this.serverList.toSorted((one, other) => other.id - one.id)
  }

  addServer(answer: Answer) {
    const id = intOf(answer.sid)
    const server = this.getInfo(id) ?? new ServerItemInfo(id, this)
    server.parse(answer)
    if (!this.serverList.includes(server)) this.serverList = [...this.serverList, server]
  }

  getInfo(serverId: number) {
    return this.serverList.find((server) => server.id === serverId)
  }
}
