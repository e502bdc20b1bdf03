/**
 * Skips drawing in frames that nobody looks at, because without a graphics card it takes nearly all the time.
 * Everything else runs as usual. Call this in a page before it loads anything.
 */
export function leaveFramesUndrawn() {
  const { prototype } = WebGL2RenderingContext
  const { bindFramebuffer } = prototype
  let isForScreen = true
  prototype.bindFramebuffer = function (target, buffer) {
    if (target !== this.READ_FRAMEBUFFER) isForScreen = !buffer
    bindFramebuffer.call(this, target, buffer)
  }
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawElementsInstanced'] as const) {
    const draw: (...options: never[]) => void = prototype[name]
    Object.assign(prototype, {
      [name](...options: never[]) {
        if (!isForScreen || document.documentElement.dataset.isSeen) draw.apply(this, options)
      },
    })
  }
}

/** Draws the next frame, which then stays on the screen. Runs in the page. */
export async function drawFrame() {
  const { dataset } = document.documentElement
  dataset.isSeen = 'true'
  await new Promise(requestAnimationFrame)
  delete dataset.isSeen
}
