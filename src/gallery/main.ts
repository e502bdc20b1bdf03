import { GameStart } from '../app/GameStart'
import { app, gameData } from '../core/app'
import { createBrowserPlatform } from '../platform/browser/createBrowserPlatform'
import { GameScreen } from '../platform/engine/GameScreen'
import { makeGameConfig } from '../platform/host/GameConfig'
import { GameScene } from '../platform/host/GameScene'
import { GameFiles } from '../start/GameFiles'
import { StartFiles } from '../start/StartFiles'
import { NxNode } from '../ui/display/NxNode'
import { type Specimen, specimens } from './gallery'

// Loads the specimens of all widgets. Each file registers its own.
import.meta.glob('../**/*.gallery.ts', { eager: true })

const points = { width: 1280, height: 720 }
const scene = new GameScene(makeGameConfig(), await createBrowserPlatform(), points.width, points.height)
const screen = new GameScreen(scene, points, (seconds) => scene.frame(seconds))
await screen.start(document.body)
new GameStart(scene)
await new Promise<void>((done) => new StartFiles().load(done))
await new Promise<void>((done) => {
  const files = new GameFiles(() => files.areLoaded && done())
  files.loadAll()
})

const ground = app.uiFactory.newNxSprite()
ground.loadOutPic('loadingBg1.jpg')
ground.setPosition(points.width / 2, points.height / 2)
scene.addChild(ground, -1)

const list = document.querySelector('nav') as HTMLElement
const address = ({ group, name }: Specimen) => `#${group}/${name}`
for (const specimen of specimens.sort((a, b) => address(a).localeCompare(address(b)))) {
  const link = document.createElement('a')
  link.textContent = `${specimen.group} ${specimen.name}`
  link.href = address(specimen)
  list.appendChild(link)
}
window.addEventListener('hashchange', show)
show()

/** Shows only the specimen from the address, on a plain background. */
function show() {
  app.resetGameState()
  app.tipManager.clearForRestart()
  for (const child of [...app.layerManager.mainmenuUnhideContainer.children]) clear(child as NxNode)
  const chosen = specimens.find((specimen) => address(specimen) === decodeURI(location.hash))
  document.body.classList.toggle('chosen', chosen !== undefined)
  const node = chosen?.show()
  if (node && !node.getParent()) {
    node.setPosition(
      Math.round(gameData.screenWidth / 2 + (node.anchorX - 0.5) * node.width),
      Math.round(gameData.screenHeight / 2 + (node.anchorY - 0.5) * node.height),
    )
    app.layerManager.mainmenuUnhideContainer.addChild(node)
  }
  document.body.dataset.shown = location.hash
}

/** Also disposes the children of plain nodes, because these are only containers of a specimen. */
function clear(node: NxNode) {
  if (node.constructor === NxNode) for (const child of [...node.children]) clear(child as NxNode)
  node.dispose()
}
