import type { UpdateView } from '../host/UpdateView'

/** The percentage of the progress bar that fills before the client runs. The client's first files fill the rest. */
export const PAGE_PART = 68

/** The start screen in the page's HTML, which is visible before any script runs. */
export class BrowserUpdateView implements UpdateView {
  private begin = PAGE_PART
  private readonly root = document.querySelector<HTMLElement>('#start')
  private readonly bar = this.root?.querySelector('progress')
  private readonly tips = this.root?.querySelector('p')

  /** From 0 to 1. */
  setPageProgress(share: number) {
    if (this.bar) this.bar.value = PAGE_PART * share
  }
  setProgress(percent: number) {
    if (this.bar) this.bar.value = this.begin + percent
  }
  setTips(text: string) {
    if (this.tips) this.tips.textContent = text
  }
  fail(text: string) {
    this.setTips(text)
    this.root?.classList.add('failed')
  }
  clear() {
    this.root?.remove()
  }
  show() {
    if (!this.root) return
    this.root.className = ''
    this.begin = 0
    this.setProgress(0)
    document.body.append(this.root)
  }
}
