import type { UpdateView } from '../host/UpdateView'

/** Milliseconds. Browsers usually give the graphics back within this time. */
const PATIENCE = 3000

/** Offers a retry if the browser takes the graphics away, as phones do when memory is short. The page is black then. */
export function watchGraphics(canvas: HTMLCanvasElement, view: UpdateView) {
  let timer: ReturnType<typeof setTimeout> | undefined
  canvas.addEventListener('webglcontextlost', () => {
    timer = setTimeout(() => {
      view.show()
      view.fail('浏览器关闭了游戏画面，请重试')
    }, PATIENCE)
  })
  canvas.addEventListener('webglcontextrestored', () => {
    clearTimeout(timer)
    view.clear()
  })
}
