import { GameStart } from './app/GameStart'
import { createBrowserPlatform } from './platform/browser/createBrowserPlatform'
import { GameScreen, pointsOf } from './platform/engine/GameScreen'
import { makeGameConfig } from './platform/host/GameConfig'
import { GameScene } from './platform/host/GameScene'

const settings = await (await fetch('./config.json')).json().catch(() => ({}))
const config = makeGameConfig(settings)
const points = pointsOf(window.innerWidth, window.innerHeight)
const scene = new GameScene(config, await createBrowserPlatform(), points.width, points.height)
const screen = new GameScreen(scene, points, (seconds) => scene.frame(seconds))
await screen.start(document.body)
new GameStart(scene)
