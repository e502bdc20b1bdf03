/**
 * For a page, before it loads anything. Without a graphics card, drawing takes nearly all of its time, so frames that
 * nobody looks at don't come to the screen; everything else goes on in them as ever.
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

/** In the page: the next frame comes to the screen, and stays there. */
export async function drawFrame() {
  const { dataset } = document.documentElement
  dataset.isSeen = 'true'
  await new Promise(requestAnimationFrame)
  delete dataset.isSeen
}
