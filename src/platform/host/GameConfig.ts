/** About the build and the operator, as a host sets it. */
const flags = {
  /** "https://game.example"; empty for the page's own. */
  host: '',
  isWin: false,
  isAndroid: false,
  isIOS: false,
  /** Lets a Windows client show the figures of a phone. */
  speSource: '' as '' | 'android' | 'ios',
  bigVersion: '1.0.0',
  resVersion: 1,
  /** Big versions that a store is still reviewing. */
  reviewVersions: [] as readonly string[],

  /** Without it the player types an account, and nothing can be bought. */
  hasOperatorLogin: false,
  /** 0 without an operator. */
  sdkId: 0,
  agentId: 0,
  /** Stands for an account that was left empty. */
  defaultAccount: 'guest',

  /** Resources come one by one while the game runs. */
  isDownload: false,

  /** What a tester types as a role's name or into the chat to see the inside of the client. */
  debugWords: {
    statistics: 'statistika',
    packLevel: 'packat',
    packList: 'packsonhand',
    fileExists: 'seekpack',
  },
}

/** On the host, unless they are whole. */
const addresses = {
  /** Followed by the name of the login script, ".php?" and the values of the login. */
  loginUrl: '/game/login_',
  /** {0} agent id, {1} account */
  serverUrl: '/game/api/get_server.php?agent_id={0}&user_name={1}',
  /** {0} account, {1} server id, {2} area id, {3} agent id */
  checkServerUrl: '/game/api/check_server.php?user_name={0}&server_id={1}&area_id={2}&agent_id={3}',
  /** {0} account, {1} server id, {2} area id */
  lastServerUrl: '/game/api/last_login_server.php?user_name={0}&server_id={1}&area_id={2}',
  /** Holds the newest resource version. */
  verUrl: '/urlconfig/version.txt',
  /** The pages on which players log in and pay. */
  loginPageUrl: '/game/login_page.php',
  payUrl: '/game/api/pay_page.php',
  billUrl: '/game/api/o.php',
  voiceUploadUrl: '/api/upload3gp.php',
  /** Followed by the name of the file. */
  voiceDownloadUrl: '/api/download3gp.php?3gp_name=',
  /** Followed by the path of the file. */
  downloadUrl: '/',
}

const defaults = { ...flags, ...addresses }
export type GameSettings = Partial<typeof defaults>

/** What the host tells the client about the build, the operator and the addresses. */
export interface GameConfig extends Readonly<typeof defaults> {
  setAgentId(id: number): void
  /** Whether the player types an account instead of logging in with an operator. */
  isNoSdkOrTestSdk(): boolean
  isReviewVersion(): boolean
  /** Lists the servers for an account. */
  getServerUrl(account: string): string
}

export function makeGameConfig(settings: GameSettings = {}): GameConfig {
  const config = { ...defaults, ...settings }
  for (const key of Object.keys(addresses) as (keyof typeof addresses)[]) {
    if (config[key].startsWith('/')) config[key] = config.host + config[key]
  }
  return Object.assign(config, {
    setAgentId(id: number) {
      config.agentId = id
    },
    isNoSdkOrTestSdk: () => !config.hasOperatorLogin,
    isReviewVersion: () => config.reviewVersions.includes(config.bigVersion),
    getServerUrl: (account: string) =>
      config.serverUrl
        .replace('{0}', String(config.agentId))
        .replace('{1}', encodeURIComponent(account || config.defaultAccount)),
  })
}
