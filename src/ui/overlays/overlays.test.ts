import { beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { LoadingBar } from '../display/LoadingBar'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})
const isWaiting = () => client.texts.includes('登录中...')

test('the loading bar follows its value, with a light at its end', () => {
  app.statusOverlays.showLoadingPanel()
  app.statusOverlays.setLoadingValue(25)
  const bar = client.nodes.find((node) => node instanceof LoadingBar)
  expect([bar?.getPercent(), bar?.children[0]?.x]).toEqual([25, 1003 / 4])
  app.statusOverlays.hideLoadingPanel()
  expect(bar?.isOnScreen).toBe(false)
})

test('requests the picture that covers a loading map before it is visible', () => {
  const loads = vi.spyOn(app.loadManager, 'loadWidgetTexture')
  const pictures = () => loads.mock.calls.filter(([, path]) => path.includes('loadingBg')).length
  const { statusOverlays } = app
  statusOverlays.showLoginWaiting('loginServer')
  for (let map = 0; map < 9; map++) {
    const ready = pictures()
    statusOverlays.showLoadingPanel()
    expect([ready > 0, pictures()]).toEqual([true, ready])
    statusOverlays.hideLoadingPanel()
  }
})

test('the waiting mark disappears with its last reason', () => {
  const { statusOverlays } = app
  statusOverlays.showLoginWaiting('loginServer')
  statusOverlays.showLoginWaiting('createRole')
  statusOverlays.endLoginWaiting('loginServer')
  expect(isWaiting()).toBe(true)
  statusOverlays.endLoginWaiting('createRole')
  expect(isWaiting()).toBe(false)
})

test('the waiting mark disappears ten seconds after the last new reason if no answer arrives', () => {
  const { statusOverlays } = app
  statusOverlays.showLoginWaiting('loadServerList')
  client.seconds(5)
  statusOverlays.showLoginWaiting('loginServer')
  client.seconds(5)
  statusOverlays.showLoginWaiting('loginServer')
  client.seconds(4.9)
  expect(isWaiting()).toBe(true)
  client.seconds(0.2)
  expect(isWaiting()).toBe(false)
})

test('the mark for auto-fight replaces that for automatic walking', () => {
  const { statusOverlays, layerManager } = app
  const marks = () => layerManager.hudBottomContainer.children.length
  statusOverlays.showAutoWalk(true)
  statusOverlays.showAutoFight(true)
  statusOverlays.showAutoWalk(true)
  expect(marks()).toBe(1)
  statusOverlays.showAutoFight(false)
  expect(marks()).toBe(0)
})
