import { GameStart } from './app/GameStart'
import { BrowserUpdateView } from './platform/browser/BrowserUpdateView'
import { createBrowserPlatform } from './platform/browser/createBrowserPlatform'
import { DamagedJson, downloadJson } from './platform/browser/downloadJson'
import { renewPage } from './platform/browser/renewPage'
import { watchGraphics } from './platform/browser/watchGraphics'
import { NoSuchFile } from './platform/downloads/NoSuchFile'
import { GameScreen, NoGraphics } from './platform/engine/GameScreen'
import { pointsOf, roomOnPage, scaleOf, whenThereIsRoom } from './platform/engine/room'
import { checkSettings } from './platform/host/checkSettings'
import { type GameSettings, makeGameConfig } from './platform/host/GameConfig'
import { GameScene } from './platform/host/GameScene'
import { firstFiles } from './start/firstFiles'

/** Uses the default settings if the host has no file. */
const readSettings = (): Promise<GameSettings> =>
  downloadJson('./config.json').then(checkSettings, (error) => {
    if (error instanceof NoSuchFile) return {}
    throw error
  })

/** Returns what players read if the game cannot start. */
function reasonOf(error: unknown) {
  if (error instanceof NoGraphics) return '浏览器无法显示游戏画面，请开启硬件加速或更换浏览器'
  return error instanceof DamagedJson ? '游戏的设置有误，请联系客服' : '游戏没能启动，请检查网络后重试'
}

const updateView = new BrowserUpdateView()
try {
  // The client itself is most of what a page loads.
  updateView.setPageProgress(0.8)
  const starts = [readSettings(), createBrowserPlatform('./', firstFiles), renewPage()] as const
  const [settings, platform] = await Promise.all(starts)
  updateView.setPageProgress(1)
  // Developers can try effects on the login view. The filters have to be loaded before the renderer is created.
  if (settings.isWin) await import('pixi.js/filters')
  await whenThereIsRoom()
  const room = roomOnPage()
  const points = pointsOf(room)
  const scene = new GameScene(makeGameConfig(settings), platform, points.width, points.height, updateView)
  const scale = scaleOf(points, room)
  scene.edge = Math.max(room.left, room.right) / scale
  scene.foot = room.bottom / scale
  const screen = new GameScreen(scene, points, (seconds) => scene.frame(seconds))
  scene.capture = () => screen.capture()
  await screen.start(document.body)
  watchGraphics(screen.canvas, updateView)
  new GameStart(scene).openLogin()
} catch (error) {
  updateView.fail(reasonOf(error))
  throw error
}
