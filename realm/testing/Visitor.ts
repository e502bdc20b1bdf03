import type { WebSocket } from 'ws'
import type { ByteArray } from '../../src/core/ByteArray'
import type { MessageClass } from '../../src/core/message'
import { readFrames, writeFrame } from '../../src/core/net/frames'
import {
  EnterGameAnswer,
  HeartbeatAnswer,
  HeartbeatRequest,
  LoginRequest,
  RoleCreateAnswer,
  RoleCreateRequest,
  RoleListAnswer,
  RoleSelectRequest,
} from '../../src/net/common/commonMessages'
import { MapLoadedRequest } from '../../src/net/scene/mapMessages'
import { RolesEnterAnswer } from '../../src/net/scene/roleMessages'

/** A client on a real connection, which sends and reads the game's messages. */
export class Visitor {
  private readonly arrived: { code: number; payload: ByteArray }[] = []
  private isClosed = false
  private wake = () => {}

  constructor(private readonly socket: WebSocket) {
    socket.on('message', (packet: Buffer) => {
      this.arrived.push(...readFrames(packet))
      this.wake()
    })
    socket.on('close', () => {
      this.isClosed = true
      this.wake()
    })
  }

  send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.sendBytes(writeFrame(message, values))
  }
  sendBytes(bytes: Uint8Array) {
    this.socket.send(bytes)
  }
  close() {
    this.socket.close()
  }
  /** Ends the connection without a word, like a lost network. */
  disconnect() {
    this.socket.terminate()
  }
  /** Receives nothing more, like a client whose connection was lost before anybody notices. */
  stopReading() {
    this.socket.pause()
  }

  /** Resolves to the oldest unread message of this kind. */
  async next<T>(message: MessageClass<T>): Promise<T> {
    for (;;) {
      const at = this.arrived.findIndex(({ code }) => code === message.code)
      const [answer] = at < 0 ? [] : this.arrived.splice(at, 1)
      if (answer) return message.read(answer.payload)
      if (this.isClosed) throw new Error(`The connection ended before message ${message.code}`)
      await this.news()
    }
  }
  /** Returns the number of unread messages of this kind. */
  count(message: MessageClass<unknown>) {
    return this.arrived.filter(({ code }) => code === message.code).length
  }
  /** Resolves to the last message of this kind, once the server has answered everything. */
  async latest<T>(message: MessageClass<T>) {
    await this.settled()
    let answer = await this.next(message)
    while (this.count(message)) answer = await this.next(message)
    return answer
  }
  /** Resolves when the server has handled everything that was sent. */
  settled() {
    this.send(HeartbeatRequest, {})
    return this.next(HeartbeatAnswer)
  }
  /** Resolves to the codes of all unread messages, once the server has answered everything. */
  async codes() {
    await this.settled()
    return this.arrived.splice(0).map(({ code }) => code)
  }
  async closed() {
    while (!this.isClosed) await this.news()
  }
  private news() {
    return new Promise<void>((done) => {
      this.wake = done
    })
  }

  login(account: string, serverId = 1, proof = { time: 0, sign: '' }) {
    this.send(LoginRequest, { serverId, cm: 0, roleId: 0, isImei: 0, orderMode: 0, account, agentId: 0, ...proof })
    return this.next(RoleListAnswer)
  }
  createRole(nickName: string, career = 1) {
    this.send(RoleCreateRequest, { career, serverId: 1, nickName, deviceName: '', macAddress: '' })
    return this.next(RoleCreateAnswer)
  }
  selectRole(roleId: number) {
    this.send(RoleSelectRequest, { roleId })
    return this.next(EnterGameAnswer)
  }
  /** Reports that the map is loaded, so that the role appears on it. */
  async arrive() {
    this.send(MapLoadedRequest, {})
    await this.settled()
    return (await this.next(RolesEnterAnswer)).roles
  }
  /** Logs in and enters the game with a new role. */
  async enter(account: string, nickName: string) {
    await this.login(account)
    return this.selectRole((await this.createRole(nickName)).roleId)
  }
}
