import { makeGameConfig } from '../../src/platform/host/GameConfig'
import type { Realm } from '../Realm'
import { DownloadServer } from './DownloadServer'

/** Packs by their paths. What is no pack lies with the page's own files. */
export function downloads(realm: Realm) {
  // There is never a newer client than the one that runs.
  realm.serve('/urlconfig/version.txt', () => String(makeGameConfig().resVersion))
  const server = new DownloadServer(realm)
  realm.takeRequests(({ url = '' }, response) => {
    const [, path = ''] = /^\/(res\/[^?]*\.zip)(\?|$)/.exec(url) ?? []
    if (!path) return false
    const pack = server.makePack(path)
    response.writeHead(pack ? 200 : 404, { 'content-type': 'application/zip', 'content-length': pack?.length ?? 0 })
    response.end(pack)
    return true
  })
}
