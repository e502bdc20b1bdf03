import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { ChatRecord } from '../../data/chat/ChatRecord'

const BOTTOM_HINT = 999
const ROLLING = 2

// Effect and duration by kind of flowers. Other kinds use the plain ones.
const PLAIN_FLOWERS = { effectId: 10001, seconds: 5 }
const flowers: Record<number, typeof PLAIN_FLOWERS> = {
  2: { effectId: 10002, seconds: 5 },
  3: { effectId: 10003, seconds: 8 },
}

/** Builds the text of a notice and shows it in the places that the notice table names. */
export class PlayerNoticeManager {
  private flowerEndTime = 0
  /** Entries of `clickInfo` that the bottom hint links to. */
  private hintLinks: readonly number[] = []

  /** `indexList` contains the entries of `clickInfo` that the values link to. */
  showNotice(id: number, values: readonly string[], indexList: readonly number[]) {
    const template = gameData.templates.playerNoticeTemplateList.getMsg(id)
    if (!template) {
      gameData.clickInfo.removeInfo(...indexList)
      return print(`#没有找到对应的公告数据：${id}`)
    }
    print('---显示公告', id)
    const { msg, channel, type1, type2 } = template
    // Replace only the first {0}, the first {1} and so on.
    const message = values.reduce((text, value, i) => text.replace(`{${i}}`, () => value), msg)
    const { floatMessages } = app.tipManager
    if (channel === BOTTOM_HINT) this.showHint(message, indexList)
    else gameData.chatInfo.addChatRecord(new ChatRecord({ channel, message, indexList }))
    if (type1 === ROLLING) floatMessages.showNotice({ message })
    if (type2 > 0) this.playFlowerEffect(type2)
  }

  private showHint(message: string, links: readonly number[]) {
    gameData.clickInfo.removeInfo(...this.hintLinks)
    this.hintLinks = links
    app.tipManager.floatMessages.showBottomHint(message)
  }

  /** Does nothing if flowers are falling that last longer. */
  playFlowerEffect(kind: number) {
    const { effectId, seconds } = flowers[kind] ?? PLAIN_FLOWERS
    const endTime = gameData.serverTime.getServerTimeSec() + seconds
    if (endTime <= this.flowerEndTime) return
    this.flowerEndTime = endTime
    const effect = gameData.particleEffectList.effectInfos.get(effectId)
    if (effect) new effect.cls(app.layerManager.topLayer, effect).play()
  }
}
