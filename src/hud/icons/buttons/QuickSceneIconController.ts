import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { Ties } from '../../../core/Ties'
import type { LocalIconController } from '../LocalIconController'
import { QuickSceneIconView } from './QuickSceneIconView'
import { quickButtons } from './quickButtons'

const ROW = { x: 364, y: 255, step: 70 }

/**
 * The short row of buttons over the map for things that wait for the player: invitations, requests, red packets, chats
 * and mails.
 */
export class QuickSceneIconController {
  readonly popBtnList: QuickSceneIconView[] = []
  private readonly ties = new Ties(this)
  private readonly greeted = new WeakSet<object>()
  /** Messages about those who were waiting when the connection was lost. The server sends them again. */
  private readonly repeated = new Set<string>()

  constructor(private readonly owner: LocalIconController) {
    this.ties.listen(app.eventBus, gameData.eventTypes.playerInfo_selfInfoUpdate, this.restart)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.remember)
    for (const [kind, { updates }] of quickButtons.entries()) {
      for (const [source, event] of updates()) this.ties.listen(source, event, () => this.update(kind))
    }
  }

  private update(kind: number) {
    const isWaiting = (quickButtons[kind]?.count() ?? 0) > 0
    const button = this.popBtnList.find(({ index }) => index === kind)
    if (isWaiting && !button) this.add(kind)
    else if (!isWaiting && button) this.remove(button)
    this.greet(kind)
  }
  /** Points out the latest arrival, even if others are waiting already. */
  private greet(kind: number) {
    const arrivals = quickButtons[kind]?.arrivals?.() ?? []
    const unknown = arrivals.filter(([who]) => !this.greeted.has(who))
    for (const [who] of unknown) this.greeted.add(who)
    const line = unknown.findLast(([, line]) => !this.repeated.has(line))?.[1]
    for (const [, line] of unknown) this.repeated.delete(line)
    if (!line) return
    say(line)
    this.popBtnList.find(({ index }) => index === kind)?.jump()
  }
  private add(kind: number) {
    const { picture, open, once } = quickButtons[kind] ?? {}
    const button = new QuickSceneIconView(this.owner, picture)
    button.index = kind
    button.setCallback(() => {
      if (once) this.remove(button)
      open?.()
    })
    button.start()
    button.setRedDot(true)
    button.show()
    this.popBtnList.push(button)
    this.updatePopBtnList()
  }
  private remove(button: QuickSceneIconView) {
    button.dispose()
    this.popBtnList.splice(this.popBtnList.indexOf(button), 1)
    this.updatePopBtnList()
  }

  /** Closes gaps in the row, even while the whole main screen is hidden. */
  private updatePopBtnList() {
    this.popBtnList.sort((a, b) => a.index - b.index)
    for (const [place, button] of this.popBtnList.entries()) button.setPosition(ROW.x + ROW.step * place, ROW.y)
  }

  private remember() {
    for (const { arrivals } of quickButtons) for (const [, line] of arrivals?.() ?? []) this.repeated.add(line)
  }
  /** Unread chats may be left from before a lost connection. The server sends everything else again. */
  private restart() {
    this.removeAllIcon()
    for (const kind of quickButtons.keys()) this.update(kind)
  }
  removeAllIcon() {
    for (const button of this.popBtnList.splice(0)) button.dispose()
  }
  dispose() {
    this.ties.cut()
    this.removeAllIcon()
  }
}
