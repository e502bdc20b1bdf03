import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { TouchDispatcher } from '../../platform/engine/TouchDispatcher'
import { NxImageView } from '../display/NxImageView'
import { NxNode } from '../display/NxNode'
import { NxSprite } from '../display/NxSprite'
import { BasePanel } from './BasePanel'
import { newScreenBoard } from './LayerManager'

let client: TestClient
let touched: string[]
beforeEach(async () => {
  client = await TestClient.start()
  touched = []
})

class Popup extends BasePanel {
  constructor(
    readonly title: string,
    override maskOpacity = 200,
  ) {
    super()
  }
  override onMaskTouched() {
    touched.push(this.title)
  }
}
class Window extends BasePanel {
  override isHideBack = true
}
const open = <P extends BasePanel>(panel: P) => {
  panel.show()
  return panel
}
const isSceneShown = () => app.layerManager.sceneObjectLayer.visible
const tapBeside = () => client.tap(app.scene)

test('the dark board is below the topmost panel that needs one', () => {
  const [first, second] = [open(new Popup('first')), open(new Popup('second', 0))]
  open(new Popup('third', -1))
  tapBeside()
  second.hide()
  tapBeside()
  second.show()
  tapBeside()
  second.dispose()
  first.dispose()
  tapBeside()
  expect(touched).toEqual(['second', 'first', 'second'])
})

test('a double tap beside two popups closes only the upper one', () => {
  class Tip extends Popup {
    override onMaskTouched = () => this.dispose()
  }
  const tips = [open(new Tip('below')), open(new Tip('above'))]
  client.doubleTap(app.scene)
  expect(tips.map(({ released }) => released)).toEqual([false, true])
})

test('a transparent board leaves the dark one below the next panel', () => {
  const darkness = () => {
    const boards = app.layerManager.panelLayer.children.filter((node) => node instanceof NxImageView)
    return boards.map((board) => [board.z, board.opacity])
  }
  const below = open(new Popup('below'))
  const offer = open(new Popup('offer', 0))
  expect(darkness()).toEqual([
    [offer.z - 1, 0],
    [below.z - 1, 200],
  ])
  offer.dispose()
  expect(darkness()).toEqual([[below.z - 1, 200]])
})

test('the scene is hidden while a visible window covers it', () => {
  const below = open(new Window())
  const above = open(new Window())
  const shown = () => [below, above].map(({ isOnScreen }) => isOnScreen)
  expect(shown()).toEqual([false, true])
  // Opening it again moves it above the other one.
  below.show()
  expect(shown()).toEqual([true, false])
  above.dispose()
  expect([below.isOnScreen, isSceneShown()]).toEqual([true, false])
  app.layerManager.setNPCPanelShow(true)
  expect(isSceneShown()).toBe(true)
  app.layerManager.setNPCPanelShow(false)
  below.hide()
  expect(isSceneShown()).toBe(true)
  below.show()
  expect(isSceneShown()).toBe(false)
})

test('a popup appears together with its background, but does not wait for ever', async () => {
  const openOn = (picture: string, isRow = false) => {
    const popup = new Popup('question')
    const place = isRow ? popup.addChild(new NxNode()) : popup
    place.addChild(new NxSprite()).loadOutPic(picture)
    return open(popup)
  }
  const popups = [openOn('smallPanelBg.png'), openOn('missing.png', true), openOn('missing.png')]
  expect(popups.map(({ isTouchable }) => isTouchable)).toEqual([false, false, false])
  await client.load()
  expect(popups.map(({ isTouchable }) => isTouchable)).toEqual([true, false, false])
  client.seconds(0.3)
  expect(popups.map(({ isTouchable }) => isTouchable)).toEqual([true, true, false])
  client.seconds(1)
  expect(popups.map(({ isTouchable }) => isTouchable)).toEqual([true, true, true])
})

test('a popup takes no taps and a guide does not point at it before it is visible', async () => {
  fill(gameData.templates.guideEffectGroupTemplateList, [{ id: 1 }])
  const popup = new Popup('beside')
  popup.addChild(new NxSprite()).loadOutPic('smallPanelBg.png')
  popup.addChild(newScreenBoard()).addListener(touched, () => touched.push('popup'))
  const tap = () => {
    const finger = new TouchDispatcher(app.scene)
    finger.began(1, 700, 400)
    finger.ended(1, 700, 400)
  }
  open(popup)
  tap()
  app.showGuideClickMask(1)
  expect([touched, app.guideClickMask?.visible]).toEqual([[], false])
  await client.load()
  expect(app.guideClickMask?.visible).toBe(true)
  tap()
  tap()
  expect(touched).toEqual(['popup'])
})

test('opening a popup again moves it above a window', () => {
  const popup = open(new Popup('question'))
  open(new Window())
  popup.show()
  expect(app.layerManager.topPanel).toBe(popup)
})

test('prompts open below other panels, but above earlier prompts', () => {
  const window = open(new Window())
  const [first, second] = [new Popup('first', -1), new Popup('second', -1)]
  for (const prompt of [first, second, first]) app.layerManager.addPanel(prompt, { below: true })
  expect([first, second, window].map(({ z }) => z)).toEqual([1, 3, 5])
})

test('only the newest prompt that may be shown is visible', () => {
  const prompts = [0, 1, 2].map(() => new Popup('prompt', -1))
  const shown = () => prompts.map(({ visible }) => visible)
  for (const prompt of prompts) app.layerManager.addPanel(prompt, { below: true })
  expect(shown()).toEqual([false, false, true])
  Object.defineProperty(prompts[2], 'isWelcome', { value: false })
  app.layerManager.restack()
  expect(shown()).toEqual([false, true, false])
  prompts[1]?.dispose()
  expect(shown()[0]).toBe(true)
})

test('a window can close other windows, but no popups', () => {
  class ModuleWindow extends Window {
    override getModulePanelID() {
      return 1
    }
  }
  const bag = open(new ModuleWindow())
  const popup = open(new Popup('question'))
  const shop = new ModuleWindow()
  // The second time, the window itself is open already.
  for (const window of [shop, shop]) app.layerManager.addPanel(window, { closeOthers: true })
  expect([bag, popup, shop].map(({ released }) => released)).toEqual([true, false, false])
})

test('a window that closes itself while it opens leaves nothing on the screen', () => {
  class Closing extends Window {
    override prepare() {
      this.dispose()
    }
  }
  open(new Closing())
  expect([app.layerManager.panelLayer.children, isSceneShown()]).toEqual([[], true])
})

test('closing all panels includes those that open because another one closes', () => {
  const first = open(new Popup('first'))
  const followers: Popup[] = []
  const { global_panelDisposed } = gameData.eventTypes
  const follow = () => void (followers.length < 2 && followers.push(open(new Popup('next'))))
  app.eventBus.addEventListener(global_panelDisposed, follow, touched)
  first.dispose()
  expect(followers[0]?.isOnScreen).toBe(true)
  app.layerManager.closeAllPanels()
  expect(followers.map(({ released }) => released)).toEqual([true, true])
  expect(app.layerManager.panelLayer.children).toEqual([])
})
