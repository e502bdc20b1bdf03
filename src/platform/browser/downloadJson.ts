import { tryAgain } from '../downloads/tryAgain'
import { download } from './download'

/** A small file that may change under its address: a copy counts only while the server calls it the newest. */
export const downloadJson = (url: string) =>
  tryAgain(async () => JSON.parse(new TextDecoder().decode(await download(url, undefined, 'no-cache'))))
