import { tryAgain } from '../downloads/tryAgain'
import { download } from './download'

/** Downloads a small JSON file that can change. The browser's cached copy is used only if the server confirms it. */
export const downloadJson = (url: string) =>
  tryAgain(async () => JSON.parse(new TextDecoder().decode(await download(url, undefined, 'no-cache'))))
