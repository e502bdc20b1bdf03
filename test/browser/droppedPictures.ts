import { GCSystem, ImageSource, Texture } from 'pixi.js'
import { EngineNode } from '../../src/platform/engine/EngineNode'
import { GameScreen } from '../../src/platform/engine/GameScreen'

/** A node that stays in memory, like a widget that waits in the pool. */
class Idle extends EngineNode {
  show(texture: Texture) {
    this.showTexture(texture)
  }
}
const idle: Idle[] = []
const pictures: WeakRef<ImageBitmap>[] = []

/** Draws some pictures, then removes them from their nodes and keeps the nodes. */
export async function dropPictures() {
  // By default, the renderer keeps unused pictures for a minute.
  Object.assign(GCSystem.defaultOptions, { gcMaxUnusedTime: 100, gcFrequency: 100 })
  const scene = new EngineNode()
  await new GameScreen(scene, { width: 1280, height: 720 }, () => {}).start(document.body)
  for (let i = 0; i < 5; i++) {
    const picture = await createImageBitmap(new ImageData(8, 8))
    const node = new Idle()
    node.show(new Texture({ source: new ImageSource({ resource: picture }) }))
    scene.addChild(node)
    idle.push(node)
    pictures.push(new WeakRef(picture))
  }
  for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame)
  for (const node of idle) {
    node.removeFromParent()
    node.show(Texture.EMPTY)
  }
  const next = new Idle()
  next.show(Texture.WHITE)
  scene.addChild(next)
}

export const picturesInMemory = () => pictures.filter((picture) => picture.deref()).length
