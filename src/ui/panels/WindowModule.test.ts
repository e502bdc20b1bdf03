import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { NxBaseGroupTabPanel } from './NxBaseGroupTabPanel'
import { NxBaseMainPanel } from './NxBaseMainPanel'
import { NxBaseTabPanel } from './NxBaseTabPanel'
import { WindowController } from './WindowController'
import { WindowModule } from './WindowModule'

const MODULE = 7
const [BAG, STORE, MORE, GIFTS, PRIZES] = [1, 2, 3, 31, 32]

class Group extends NxBaseGroupTabPanel {
  getTabPanelClassList = () => [NxBaseTabPanel, NxBaseTabPanel]
  getTabPanelIds = () => [GIFTS, PRIZES]
  getTabNames = () => ['礼物', '奖品']
}
class Window extends NxBaseMainPanel {
  getTabPanelClassList = () => [NxBaseTabPanel, NxBaseTabPanel, Group]
  getTabPanelIds = () => [BAG, STORE, MORE]
  getTabNames = () => ['背包', '仓库', '更多']
  /** The selected tabs, from the outermost to the innermost. */
  get selection() {
    const page = this.getCurrentTabPanel()
    return page instanceof Group ? [page.tabId, page.getCurrentTabPanel()?.tabId] : [page?.tabId]
  }
}
class Controller extends WindowController<Module, Window> {
  protected newPanel = () => new Window(this.module)
}
class Module extends WindowModule {
  readonly controller = new Controller(this)
}

beforeEach(async () => {
  await TestClient.start()
  app.moduleManager.registerModule(MODULE, Module)
})

test('a feature has one window, which opens at the requested tab', () => {
  const open = (...data: number[]) => {
    app.moduleManager.openModule(MODULE, data)
    return (app.moduleManager.getModule(MODULE) as Module).controller.panel
  }
  const window = open()
  expect(window?.selection).toEqual([BAG])
  expect(open(STORE)).toBe(window)
  expect(window?.selection).toEqual([STORE])
  open(PRIZES, MORE, 0, 0)
  expect(window?.selection).toEqual([MORE, PRIZES])
  open(BAG, 0, 0, 0)
  expect(window?.selection).toEqual([BAG])

  window?.dispose()
  const next = open(STORE)
  expect([next?.selection, next?.released]).toEqual([[STORE], false])
  app.teardown()
  expect(next?.released).toBe(true)
})
