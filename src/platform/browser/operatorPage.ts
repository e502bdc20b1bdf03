import { type PageAnswer, PageResult } from '../Shell'

/**
 * Shows one of the operator's pages over the game. It closes when the page posts the message `{ result, values }` to
 * its parent window, or when the player closes it.
 */
export function openOperatorPage(url: string, answered: PageAnswer) {
  const address = new URL(url, location.href)
  const dialog = document.createElement('dialog')
  const frame = document.createElement('iframe')
  const closeButton = document.createElement('button')
  closeButton.textContent = '✕'
  closeButton.ariaLabel = '关闭'
  frame.src = address.href
  dialog.append(frame, closeButton)

  const end: PageAnswer = (result, values) => {
    removeEventListener('message', receive)
    dialog.remove()
    answered(result, values)
  }
  const receive = ({ source, origin, data }: MessageEvent) => {
    if (source !== frame.contentWindow || origin !== address.origin) return
    const result = Object.values(PageResult).find((result) => result === data?.result)
    if (result !== undefined) end(result, String(data.values ?? ''))
  }
  addEventListener('message', receive)
  closeButton.addEventListener('click', () => dialog.close())
  dialog.addEventListener('close', () => end(PageResult.cancelled, ''))
  document.body.append(dialog)
  dialog.showModal()
}
