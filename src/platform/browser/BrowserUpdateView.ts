import type { UpdateView } from '../host/UpdateView'

/** The page's own first screen, which is there before any script. */
export class BrowserUpdateView implements UpdateView {
  private readonly root = document.querySelector<HTMLElement>('#start')
  private readonly bar = this.root?.querySelector('progress')
  private readonly tips = this.root?.querySelector('p')

  setProgress(percent: number) {
    if (this.bar) this.bar.value = percent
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
    this.setProgress(0)
    document.body.append(this.root)
  }
}
