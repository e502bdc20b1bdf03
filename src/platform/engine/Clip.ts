import type { Container, Effect, Instruction, InstructionPipe, InstructionSet, WebGLRenderer } from 'pixi.js'
import { Bounds, ExtensionType, extensions, Rectangle } from 'pixi.js'

/** Clips a view and its children to a rectangle, which can change at any time. Does not work for rotated views. */
export class Clip implements Effect {
  readonly pipe = 'clip'
  readonly priority = 0
  /** In the renderer's coordinates, with y down. */
  readonly area = new Rectangle()
  constructor(private view: Container | undefined) {}

  /** In window points. */
  getBounds() {
    const bounds = new Bounds()
    if (this.view) bounds.addRect(this.area, this.view.worldTransform)
    return bounds
  }
  /** Drops the reference to the view, because the renderer keeps old instructions for a while. */
  destroy() {
    this.view = undefined
  }
}
interface Step extends Instruction {
  /** The clip that starts here. `undefined` ends the one that started last. */
  clip?: Clip
}

extensions.add(
  class implements InstructionPipe<Step> {
    static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' } as const
    private readonly stack: Bounds[] = []
    constructor(private readonly renderer: WebGLRenderer) {}
    push(clip: Effect, _container: Container, set: InstructionSet) {
      this.add(set, { clip: clip as Clip })
    }
    pop(_clip: Effect, _container: Container, set: InstructionSet) {
      this.add(set)
    }
    private add(set: InstructionSet, step?: Partial<Step>) {
      this.renderer.renderPipes.batch.break(set)
      set.add({ renderPipeId: 'clip', canBundle: false, ...step } as Step)
    }
    execute({ clip }: Step) {
      const {
        stack,
        renderer: {
          gl,
          renderTarget: { renderTarget: target },
        },
      } = this
      if (clip) {
        const bounds = clip.getBounds()
        const outer = stack.at(-1)
        bounds.scale(target.resolution)
        if (outer) bounds.addBoundsMask(outer)
        stack.push(bounds)
      } else stack.pop()
      const now = stack.at(-1)
      if (!now) return gl.disable(gl.SCISSOR_TEST)
      const [left, top, right, bottom] = [now.minX, now.minY, now.maxX, now.maxY].map(Math.round) as [
        number,
        number,
        number,
        number,
      ]
      gl.enable(gl.SCISSOR_TEST)
      gl.scissor(
        left,
        target.isRoot ? target.pixelHeight - bottom : top,
        Math.max(right - left, 0),
        Math.max(bottom - top, 0),
      )
    }
    destroy() {}
  },
)
