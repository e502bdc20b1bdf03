import { page, serveFont } from '../operator/page'
import type { Realm } from '../Realm'
import type { OperatorSign } from './OperatorSign'
import type { Servers } from './servers'

const AGENT_ID = 1
export const LONGEST_ACCOUNT = 64

/** Asks for a name and sends it to the page of the game around it. */
const loginPage = page(
  '登录',
  `<h1>江湖通行证</h1>
  <form>
    <input name="user_name" placeholder="请输入账号" required autofocus maxlength="32" pattern="[\\p{L}\\p{N}]+">
    <button>登录</button>
  </form>
  <script>
    document.forms[0].onsubmit = (event) => {
      event.preventDefault()
      const values = new URLSearchParams(new FormData(event.target)).toString()
      parent.postMessage({ result: 0, values }, location.origin)
    }
  </script>`,
)

/** Serves the addresses that the client requests before it connects. */
export function serveOperator(realm: Realm, servers: Servers, operatorSign: OperatorSign) {
  serveFont(realm)
  // The client loads its settings from the host of its page.
  if (realm.hasOperatorLogin) realm.web.serve('/config.json', () => ({ hasOperatorLogin: true }))
  realm.web.serve('/game/login_page.php', () => loginPage)

  realm.web.serve('/game/login_', (query) => {
    const userName = query.get('user_name') ?? ''
    if (!userName || userName.length > LONGEST_ACCOUNT / 2) return { rs: 0, msg: '请输入账号' }
    const account = operatorSign.accountOf(userName)
    const time = realm.seconds
    const sign = operatorSign.make(account, time)
    return {
      rs: 1,
      data: { time, sign, un: account, aid: AGENT_ID, im: 0, md: 0, token: sign, ...servers.list(account) },
    }
  })

  realm.web.serve('/game/api/get_server.php', (query) => ({ rs: 1, data: servers.list(query.get('user_name') ?? '') }))

  realm.web.serve('/game/api/check_server.php', (query) => {
    const server = servers.find(Number(query.get('server_id')))
    return server && { sid: server.id, st: servers.stateOf(server) }
  })

  realm.web.serve('/game/api/get_address.php', (query, { protocol, hostname, port }) => {
    const server = servers.find(Number(query.get('server_id')))
    const defaultPort = protocol === 'https:' ? 443 : 80
    return server && { ip: hostname, port: Number(port) || defaultPort, position: 0, wait: 0, low: 0, ...server.queue }
  })

  realm.web.serve('/game/api/last_login_server.php', (query) => {
    const serverId = Number(query.get('server_id'))
    for (const role of realm.roles.values()) {
      if (role.account === query.get('user_name') && role.serverId === serverId) role.lastPlayed = realm.seconds
    }
    return { rs: 1 }
  })
}
