/** What the host tells the client about the build, the operator and the addresses. */
export interface GameConfig {
  readonly isWin: boolean
  readonly isAndroid: boolean
  readonly isIOS: boolean
}
