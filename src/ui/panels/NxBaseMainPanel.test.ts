import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxSprite } from '../display/NxSprite'
import type { SpriteButton } from '../display/SpriteButton'
import { BaseModule } from './BaseModule'
import { NxBaseGroupTabPanel } from './NxBaseGroupTabPanel'
import { NxBaseMainPanel } from './NxBaseMainPanel'
import { NxBaseTabPanel } from './NxBaseTabPanel'

const { bagModule, shopModule, vip, pay } = PANELTABTYPE
let client: TestClient
/** Calls to the pages, in order. */
let log: string[]

class Page extends NxBaseTabPanel {
  override show() {
    super.show()
    log.push(`show ${this.tabId}`)
  }
  override hide() {
    super.hide()
    log.push(`hide ${this.tabId}`)
  }
  override dispose() {
    if (!this.released) log.push(`dispose ${this.tabId}`)
    super.dispose()
  }
}
class Group extends NxBaseGroupTabPanel {
  getTabPanelClassList = () => [Page, Page]
  getTabPanelIds = () => [vip, pay]
  getTabNames = () => ['会员', '充值']
  override btnCheck = () => true
}
class Window extends NxBaseMainPanel {
  declare readonly closeBtn: SpriteButton
  /** Initialised after the base constructor, so the window must not need it earlier. */
  private readonly names = ['背包', '仓库', '商店', '贵宾']
  private readonly closed = new Set([3])
  getTabPanelClassList = () => [Page, Page, Page, Group]
  getTabPanelIds = () => [bagModule, 1, shopModule, 4]
  getTabNames = () => this.names
  override checkBtnVisible = (tabId: number) => tabId !== 1
  override btnCheck = (tabId: number) => !this.closed.has(tabId)
}
const open = () => {
  const window = new Window(new BaseModule())
  app.layerManager.addPanel(window)
  client.tick()
  return window
}

beforeEach(async () => {
  client = await TestClient.start()
  log = []
})

test('pages are created with the first tap on their tab and stay until the window closes', () => {
  const window = open()
  expect(log).toEqual([`show ${bagModule}`])
  expect(client.texts).not.toContain('仓库')
  const tab = client.findText('商店')
  if (tab) client.tap(tab)
  window.setIndexById(bagModule)
  window.setIndexById(bagModule)
  window.setIndexById(12345)
  expect(log.slice(1)).toEqual([`hide ${bagModule}`, `show ${shopModule}`, `hide ${shopModule}`, `show ${bagModule}`])
  client.tap(window.closeBtn)
  expect(log.slice(5)).toEqual([`dispose ${bagModule}`, `dispose ${shopModule}`])
})

test('a page appears together with its background, or without it after three seconds', async () => {
  class Picturesque extends Page {
    readonly ground = this.addChild(new NxSprite())
    constructor(...tab: ConstructorParameters<typeof Page>) {
      super(...tab)
      this.ground.loadOutPic(this.tabId === bagModule ? 'ui_panelBg1.png' : 'missing.png')
    }
  }
  const window = new Window(new BaseModule())
  window.getTabPanelClassList = () => [Picturesque, Page, Picturesque, Group]
  const isDrawn = () => window.getCurrentTabPanel()?.isTouchable
  app.layerManager.addPanel(window)
  expect(isDrawn()).toBe(false)
  await client.load()
  expect(isDrawn()).toBe(true)
  window.setIndexById(shopModule)
  client.seconds(2)
  expect(isDrawn()).toBe(false)
  client.seconds(2)
  expect(isDrawn()).toBe(true)
})

test('a page that closes the window while it is created is not shown', () => {
  class Outdated extends Page {
    constructor(...tab: ConstructorParameters<typeof Page>) {
      super(...tab)
      window.dispose()
    }
  }
  const window = new Window(new BaseModule())
  window.getTabPanelClassList = () => [Page, Page, Outdated, Group]
  window.setIndexByTwoId(shopModule, pay)
  expect(log).toEqual([`dispose ${shopModule}`])
})

test('a window that opens at a tab creates no other page', () => {
  const window = new Window(new BaseModule())
  window.selectTabs([shopModule])
  app.layerManager.addPanel(window)
  expect(log).toEqual([`show ${shopModule}`])
})

test('selects a page together with one of its own tabs', () => {
  open().setIndexByTwoId(4, pay)
  expect(log.at(-1)).toBe(`show ${pay}`)
  expect(client.texts).toContain('充值')
})

test('a page announces to the guide that it is shown', () => {
  const shown: unknown[] = []
  app.eventBus.addEventListener(gameData.eventTypes.global_tabPanelShow, ({ data }) => shown.push(data[0]), log)
  open()
  expect(shown).toEqual([bagModule])
})
