import { request } from './request'

/**
 * Returns the name of the file list in a page. Each build has its own list, so the page alone decides which version of
 * the game runs.
 */
const listIn = (page: string) => /\bfiles\.(\w+\.)?json/.exec(page)?.[0]

/** Returns the list of the running client. The practice server has only one. */
export const runningList = () => listIn(document.documentElement.outerHTML) ?? 'files.json'

/** Resolves to the list of the page that the host has now. */
export async function findNewestList() {
  const { text } = await request(location.href).catch(() => ({ text: '' }))
  // Without an answer, the running client counts as the newest.
  return listIn(text) ?? runningList()
}
