import { Container, clearList, type RenderGroup, updateRenderGroupTransforms } from 'pixi.js'
import type { EngineNode } from '../../src/platform/engine/EngineNode'

/** Takes the changes of a scene, as the renderer does when it draws. Without that, they would fill the memory. */
export class BlankScreen {
  private readonly stage = new Container({ isRenderGroup: true })

  constructor(scene: EngineNode) {
    scene.attachTo(this.stage)
  }

  draw() {
    updateRenderGroupTransforms(this.stage.renderGroup, true)
    takeViews(this.stage.renderGroup)
  }
}

function takeViews({ childrenRenderablesToUpdate: changed, renderGroupChildren }: RenderGroup) {
  clearList(changed.list, 0)
  changed.index = 0
  for (const group of renderGroupChildren) takeViews(group)
}
