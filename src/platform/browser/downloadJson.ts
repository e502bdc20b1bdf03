import { tryAgain } from '../downloads/tryAgain'
import { download } from './download'

/** The host has a JSON file that cannot be read. */
export class DamagedJson extends Error {}

/** Downloads a small JSON file that can change. The browser's cached copy is used only if the server confirms it. */
export const downloadJson = (url: string) =>
  tryAgain(async () => {
    const text = new TextDecoder().decode(await download(url, undefined, 'no-cache'))
    try {
      return JSON.parse(text)
    } catch (cause) {
      throw new DamagedJson(`${url}: ${cause}`, { cause })
    }
  })
