import type { Container, Effect, Instruction, InstructionPipe, InstructionSet, WebGLRenderer } from 'pixi.js'
import { Bounds, ExtensionType, extensions, Rectangle } from 'pixi.js'

/** Draws a view and its children only inside an area, which may change at any time. Not for turned views. */
export class Clip implements Effect {
  readonly pipe = 'clip'
  readonly priority = 0
  /** The area is y down, as the renderer counts. */
  readonly area = new Rectangle()
  constructor(private view: Container | undefined) {}

  /** In points of the window. */
  getBounds() {
    const bounds = new Bounds()
    if (this.view) bounds.addRect(this.area, this.view.worldTransform)
    return bounds
  }
  /** Lets go of the view: the renderer holds on to old steps until it needs their room. */
  destroy() {
    this.view = undefined
  }
}
interface Step extends Instruction {
  /** Begins here; without one, the last that began ends. */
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
