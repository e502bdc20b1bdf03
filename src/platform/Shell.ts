/** The operator's shell around the client: login, payment, device. */
export interface Shell {
  getDeviceName(): string
}
