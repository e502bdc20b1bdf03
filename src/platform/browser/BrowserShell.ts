import { type PageAnswer, type PayOrder, Shell } from '../Shell'
import { BrowserVoice } from './BrowserVoice'
import { openOperatorPage } from './operatorPage'
import { findNewestList, runningList } from './pageList'

/** Features that only some browsers have. */
interface Device {
  getBattery?(): Promise<{ level: number; charging: boolean }>
  connection?: EventTarget & { type?: string }
  clipboard?: Clipboard
}
const device = navigator as Omit<Navigator, 'clipboard'> & Device

declare global {
  /** Reloads the page, and scripts that it could not load. Defined in `index.html`. */
  var reloadPage: (() => void) | undefined
}

/** The device's features that a web page can use. */
export class BrowserShell extends Shell {
  override readonly voice = new BrowserVoice()
  /** The browser keeps these values up to date. */
  private battery: { level: number; charging: boolean } | undefined

  constructor() {
    super()
    device.getBattery?.().then(
      (battery) => {
        this.battery = battery
      },
      () => {},
    )
  }

  override getDeviceName() {
    return navigator.userAgent
  }
  override getBattery() {
    return this.battery ? Math.round(this.battery.level * 100) : -1
  }
  override isCharging() {
    return this.battery?.charging ? 1 : 0
  }
  override getNetworkState() {
    if (!navigator.onLine) return 0
    return { wifi: 2, cellular: 3 }[device.connection?.type ?? ''] ?? 1
  }
  override watchNetwork(changed: () => void) {
    for (const event of ['offline', 'online']) addEventListener(event, changed)
    const { connection } = device
    let type = connection?.type
    // Browsers also report changes of the speed.
    connection?.addEventListener('change', () => {
      const isOther = connection.type !== type
      type = connection.type
      if (isOther && navigator.onLine) changed()
    })
  }
  override setClipBoard(text: string) {
    // Insecure pages have no clipboard, and pages in a frame may not be allowed to use it.
    if (device.clipboard) device.clipboard.writeText(text).catch(() => copyFromField(text))
    else copyFromField(text)
  }

  override startLock() {
    // Browsers release the lock whenever the page is hidden.
    document.addEventListener('visibilitychange', lockScreen)
    lockScreen()
  }
  override watchBackground(changed: (isHidden: boolean) => void) {
    document.addEventListener('visibilitychange', () => changed(document.hidden))
  }
  override restart() {
    // Only the game's own page has this function.
    if (globalThis.reloadPage) globalThis.reloadPage()
    else location.reload()
  }
  override getBuild() {
    return runningList()
  }
  override async isOutdated() {
    return (await findNewestList()) !== runningList()
  }

  override showLoginPage(url: string, answered: PageAnswer) {
    openOperatorPage(url, answered)
  }
  override showPayPage(order: PayOrder, answered: PageAnswer) {
    const { payUrl, ...values } = order
    const query = new URLSearchParams(Object.entries(values).map(([name, value]) => [name, String(value)]))
    openOperatorPage(`${payUrl}?${query}`, answered)
  }
}

function copyFromField(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.style.position = 'fixed'
  field.style.opacity = '0'
  document.body.append(field)
  field.select()
  document.execCommand('copy')
  field.remove()
}

function lockScreen() {
  if (!document.hidden) navigator.wakeLock?.request('screen').catch(() => {})
}
