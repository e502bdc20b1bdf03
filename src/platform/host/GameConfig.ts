/** Settings for the build and the operator. Each host can override them. */
const flags = {
  /** For example "https://game.example". Empty = the host of the page. */
  host: '',
  isWin: false,
  isAndroid: false,
  isIOS: false,
  /** Makes a Windows client show the figures of a phone. */
  speSource: '' as '' | 'android' | 'ios',
  bigVersion: '1.0.0',
  resVersion: 1,
  /** Values of `bigVersion` that an app store is still reviewing. */
  reviewVersions: [] as readonly string[],

  /** Whether players log in with the operator. If not, they type an account name and cannot buy anything. */
  hasOperatorLogin: false,
  /** 0 = no operator. */
  sdkId: 0,
  agentId: 0,
  /** Used if the player leaves the account name empty. */
  defaultAccount: 'guest',

  /** Whether resources are downloaded one by one during the game. */
  isDownload: false,

  /** Words that show debug information when testers type them as a role name or into the chat. */
  debugWords: {
    statistics: 'statistika',
    packLevel: 'packat',
    packList: 'packsonhand',
    fileExists: 'seekpack',
  },
}

/** Addresses that start with "/" are on `host`. */
export const addresses = {
  /** Followed by the name of the login script, ".php?" and the values of the login. */
  loginUrl: '/game/login_',
  /** {0} agent id, {1} account */
  serverUrl: '/game/api/get_server.php?agent_id={0}&user_name={1}',
  /** {0} account, {1} server id, {2} area id, {3} agent id */
  checkServerUrl: '/game/api/check_server.php?user_name={0}&server_id={1}&area_id={2}&agent_id={3}',
  /** {0} account, {1} server id, {2} area id */
  lastServerUrl: '/game/api/last_login_server.php?user_name={0}&server_id={1}&area_id={2}',
  /** Contains the number of the newest resource version. */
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

export const defaults = { ...flags, ...addresses }
export type GameSettings = Partial<typeof defaults>

/** The client's settings, as the host has set them. */
export interface GameConfig extends Readonly<typeof defaults> {
  setAgentId(id: number): void
  /** Whether the player types an account instead of logging in with an operator. */
  isNoSdkOrTestSdk(): boolean
  isReviewVersion(): boolean
  /** The address that lists the servers for an account. */
  getServerUrl(account: string): string
}

export function makeGameConfig(settings: GameSettings = {}): GameConfig {
  const config = { ...defaults, ...settings }
  config.host = config.host.replace(/\/+$/, '')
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
