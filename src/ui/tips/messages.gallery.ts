import { app } from '../../core/app'
import { specimen } from '../../gallery/gallery'

const news = '[0xff7200]叶惊鸿[-]在洛阳城外夺得{9$904$0$屠龙宝刀$7$1$0$0}，众人拍手称快。#ab'

specimen('FloatMessages', 'floating', () => {
  for (const text of ['背包空间不足', '道具数量不足', '兑换成功']) app.tipManager.floatMessages.show(text)
})
specimen('FloatMessages', 'hint', () => app.tipManager.floatMessages.showBottomHint(news))
specimen('FloatMessages', 'rolling', () => app.tipManager.floatMessages.showNotice({ message: news.repeat(2) }))

const horn = (name: string, message: string, vipLevel: number) =>
  specimen('FloatMessages', name, () =>
    app.tipManager.floatMessages.showHornTip({ message, sender: { vipLevel, roleName: '石敢当' } }),
  )
horn('horn', '演武场三缺一，少一个挨打的。#ac', 0)
horn('long horn', news, 3)
