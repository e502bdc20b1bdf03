import { makeGameConfig } from '../../src/platform/host/GameConfig'
import type { Realm } from '../Realm'
import { DownloadServer } from './DownloadServer'

/** Serves packs by path. All other files are served with the page. */
export function downloads(realm: Realm) {
  // Returns the version of the running client, so that no update is offered.
  realm.web.serve('/urlconfig/version.txt', () => String(makeGameConfig().resVersion))
  const server = new DownloadServer(realm)
  realm.web.handle(({ url = '' }, response) => {
    const [, path = ''] = /^\/(res\/[^?]*\.zip)(\?|$)/.exec(url) ?? []
    if (!path) return false
    const pack = server.makePack(path)
    response.writeHead(pack ? 200 : 404, { 'content-type': 'application/zip', 'content-length': pack?.length ?? 0 })
    response.end(pack)
    return true
  })
}
