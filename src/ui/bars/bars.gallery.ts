import { app, gameData } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { onBoard } from '../../gallery/onBoard'
import { BattlePowerView } from './BattlePowerView'
import { CollectBar } from './CollectBar'
import { CountDownTools } from './CountDownTools'
import { CaptionMode } from './caption'
import { ExpShowView } from './ExpShowView'
import { MoneyView, Purse } from './MoneyView'
import { ProgressBarView } from './ProgressBarView'
import { SlideProgressBar } from './SlideProgressBar'

specimen('ProgressBarView', 'looks', () => {
  const looks = [
    { fill: 1, caption: CaptionMode.valueAndMaximum },
    { fill: 2, caption: CaptionMode.percent },
    { ground: 3, fill: 2, knob: false },
    { ground: 4, fill: 3, caption: CaptionMode.value },
    { ground: 5, fill: 6, caption: CaptionMode.valueAndMaximum, knob: false },
  ]
  const bars = looks.map((look, i) => {
    const bar = new ProgressBarView(i === 3 ? 400 : 230, look)
    bar.setNumber(1200 * (i + 1), 7000)
    return bar
  })
  return onBoard(...bars)
})
specimen('ProgressBarView', 'running', () => {
  const bar = new ProgressBarView(300, { caption: CaptionMode.percent })
  bar.tweenToPercent(40, 3)
  return onBoard(bar)
})
specimen('SlideProgressBar', 'ends and middle', () =>
  onBoard(
    ...[0, 37, 100].map((percent) => {
      const bar = new SlideProgressBar(190, { ground: 5, fill: 6, knob: false })
      const tell = (value: number) => bar.setSlideCount(Math.floor(value))
      bar.setSlideCallBack(tell)
      bar.setPercent(percent)
      tell(percent)
      return bar
    }),
  ),
)

specimen('MoneyView', 'kinds', () => {
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 12_800, bindYb: 99_999_999, tb: 1_286_000, xyValue: 36_540 })
  return onBoard(new MoneyView(), new MoneyView(Purse.ingots, 'wide'), new MoneyView(Purse.chivalry))
})
specimen('CollectBar', 'half way', () => {
  const bar = new CollectBar('采集中')
  bar.setPercent(50)
  return bar
})
specimen('BattlePowerView', 'logos', () =>
  onBoard(
    ...([1, 2, 3] as const).map((logo) => {
      const view = new BattlePowerView(logo < 3)
      view.setType({ logo, numberStyle: logo < 3 ? 7 : 5, scale: logo < 3 ? 1 : 0.7 })
      view.setNum(1_234_567)
      return view
    }),
  ),
)
specimen('BattlePowerTip', 'gain', () => {
  for (const difference of [9, 1380]) app.tipManager.showBattlePowerChange(difference)
})

specimen('ExpShowView', 'values', () => {
  const [some, top, gift, empty] = [0, 0, 0, 0].map(() => new ExpShowView(300, 24))
  some?.setNum(1200, 5000)
  top?.setNum(120, 100)
  gift?.setNum(1200, 5000)
  gift?.setPreviewNum(300)
  empty?.setNum(0, 0)
  return onBoard(...[some, top, gift, empty].filter((bar) => bar !== undefined))
})
specimen('ExpShowView', 'sweeping', () => {
  const bar = new ExpShowView(300, 24, CaptionMode.percent)
  bar.setTween({ level: 3, value: 40 }, { level: 9, value: 30 }, 100)
  return onBoard(bar)
})

specimen('CountDownTools', 'time left', () => {
  for (const [i, seconds] of [3725, 12].entries()) {
    const bar = new CountDownTools()
    bar.setPosition(gameData.screenWidth / 2 - 130, gameData.screenHeight - 137 - i * 60)
    bar.setData(i ? '本轮结束倒计时:' : '副本剩余时间:', seconds)
    app.layerManager.mainmenuUnhideContainer.addChild(bar)
  }
})
