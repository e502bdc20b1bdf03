import { type Answer, intOf, isAnswer, textOf } from './operatorAnswer'
import { ServerItemInfo } from './ServerItemInfo'

/** Game servers that belong together. */
export class ServerAreaInfo {
  /** Holds for its servers where they say nothing else, as do `msg` and `payOpen`. */
  state = 0
  /** Tells a server's address; {0} is the server's id. */
  url = ''
  name = ''
  msg = ''
  payOpen = false
  /** The newest first. */
  serverList: readonly ServerItemInfo[] = []

  constructor(readonly id: number) {}

  /** Servers that are known already take the new values. */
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
