import { app } from '../../core/app'
import { say } from '../../core/say'
import { specimen } from '../../gallery/gallery'

const news = '[0xff7200]叶惊鸿[-]在洛阳城外夺得{9$904$0$屠龙宝刀$7$1$0$0}，众人拍手称快。'

/** Removes the messages of the last specimen, which would still be waiting. */
const message = (name: string, show: () => void) =>
  specimen('FloatMessageManager', name, () => {
    app.tipManager.floatMessages.clearForRestart()
    show()
  })
const horn = (name: string, text: string, vipLevel: number) =>
  message(name, () =>
    app.tipManager.floatMessages.showHornTip({ message: text, sender: { vipLevel, roleName: '石敢当' } }),
  )

message('messages', () => {
  for (const text of ['背包空间不足', '道具数量不足', '兑换成功']) say(text)
})
message('hint', () => app.tipManager.floatMessages.showBottomHint(news))
message('notice', () => app.tipManager.floatMessages.showNotice({ message: news.repeat(3) }))
horn('horn', '演武场三缺一，少一个挨打的。#ac', 0)
horn('long horn', news, 3)
