import type { UpdateView } from '../host/UpdateView'

/** Percent of the bar for what the page needs before there is a client, whose first files fill the rest. */
const OF_PAGE = 68

/** The page's own first screen, which is there before any script. */
export class BrowserUpdateView implements UpdateView {
  private begin = OF_PAGE
  private readonly root = document.querySelector<HTMLElement>('#start')
  private readonly bar = this.root?.querySelector('progress')
  private readonly tips = this.root?.querySelector('p')

  /** From 0 to 1. */
  setPageProgress(share: number) {
    if (this.bar) this.bar.value = OF_PAGE * share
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
    this.root.classList.remove('failed')
    this.begin = 0
    this.setProgress(0)
    document.body.append(this.root)
  }
}
