import { app } from '../../core/app'
import { BTNTYPE } from '../../data/types/BtnType'
import { specimen } from '../../gallery/gallery'
import { onBoard } from '../../gallery/onBoard'
import { NxCheckBox } from './NxCheckBox'
import { NxImageSelectButton } from './NxImageSelectButton'
import { NxNode } from './NxNode'
import { StarBar } from './StarBar'
import { setNxBtnEnabled, setNxBtnEnabled2 } from './setNxBtnEnabled'
import { UITabButtonII } from './UITabButtonII'

/** Puts nodes side by side, `step` points apart. */
function inRow(step: number, ...nodes: readonly NxNode[]) {
  const row = new NxNode()
  for (const [i, node] of nodes.entries()) {
    node.setPosition(step * (i + 0.5), 0)
    row.addChild(node)
  }
  return row
}

specimen('Buttons', 'enabled and disabled', () => {
  const buttons = [
    { frame: 'btnNew/ui_btn2_1.png', enable: setNxBtnEnabled },
    { frame: 'btnNew/ui_btn2_2.png', enable: setNxBtnEnabled },
    { frame: 'btnNew/ui_btn2_4.png', enable: setNxBtnEnabled2 },
  ].map(({ frame, enable }) =>
    [true, false].map((isEnabled) => {
      const button = app.uiFactory.newNxImageButton()
      button.setFrame(frame)
      button.setCaption('领取', 22)
      enable(button, isEnabled)
      return button
    }),
  )
  buttons[0]?.[0]?.setRedDot(true)
  return onBoard(...buttons.map((pair) => inRow(150, ...pair)))
})

specimen('NxCheckBox', 'off and on', () => {
  const boxes = [false, true].map((isSelected) => {
    const box = new NxCheckBox()
    box.setString('今日不再提示')
    box.setSelectState(isSelected)
    return box
  })
  return onBoard(...boxes)
})

specimen('UITabButtonII', 'styles', () =>
  onBoard(
    ...(['side', 'plain', 'wide'] as const).map((style) =>
      inRow(
        160,
        ...[true, false].map((isSelected) => {
          const tab = new UITabButtonII(style)
          tab.setLabel('装备强化')
          tab.setSelectState(isSelected)
          tab.updatePaoPaoNum(isSelected ? 0 : 3)
          return tab
        }),
      ),
    ),
  ),
)

specimen('NxImageSelectButton', 'off and on', () => {
  const buttons = [true, false].map((isSelected) => {
    const button = new NxImageSelectButton(BTNTYPE.TAB0)
    button.setLabel('单人副本')
    button.setSelectState(isSelected)
    return button
  })
  return onBoard(inRow(245, ...buttons))
})

specimen('StarBar', 'values', () => {
  const bars = [0, 3, 7, 29].map((value) => {
    const bar = new StarBar()
    bar.setViewData(5, value)
    bar.setPosition(150, 0)
    return bar
  })
  return onBoard(...bars)
})

specimen('Bars', 'half full', () => {
  const bar = app.uiFactory.newLoadingBar('barNew/ui_bar2.png')
  bar.setScale9Enabled(true)
  bar.setContentSize(300, 20)
  bar.setAnchorPoint(0, 0.5)
  bar.setPercent(50)
  const timer = app.uiFactory.newProgressTimer('btnNew/ui_btn2_1.png')
  timer.setPosition(62, 0)
  timer.setPercentage(65)
  return onBoard(bar, timer)
})
