import type { Container, Effect, Instruction, InstructionPipe, InstructionSet, Rectangle, WebGLRenderer } from 'pixi.js'
import { Bounds, ExtensionType, extensions } from 'pixi.js'

/** Draws a view and its children only inside an area, which may change at any time. Not for turned views. */
export class Clip implements Effect {
  readonly pipe = 'clip'
  readonly priority = 0
  /** The area is y down, as the renderer counts. */
  constructor(readonly area: Rectangle) {}
  destroy() {}
}
interface Step extends Instruction {
  container?: Container
  area?: Rectangle
}

extensions.add(
  class implements InstructionPipe<Step> {
    static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' } as const
    private readonly stack: Bounds[] = []
    constructor(private readonly renderer: WebGLRenderer) {}
    push(clip: Effect, container: Container, set: InstructionSet) {
      this.add(set, { container, area: (clip as Clip).area })
    }
    pop(_clip: Effect, _container: Container, set: InstructionSet) {
      this.add(set)
    }
    private add(set: InstructionSet, step?: Partial<Step>) {
      this.renderer.renderPipes.batch.break(set)
      set.add({ renderPipeId: 'clip', canBundle: false, ...step } as Step)
    }
    execute({ container, area }: Step) {
      const {
        stack,
        renderer: {
          gl,
          renderTarget: { renderTarget: target },
        },
      } = this
      if (container && area) {
        const bounds = new Bounds()
        const outer = stack.at(-1)
        bounds.addRect(area, container.worldTransform)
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
