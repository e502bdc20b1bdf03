/**
 * The base of a sender whose requests stand by area in files of their own:
 *
 *     class SelfDataMessageSender extends withRequests({ ...bagRequests, ...taskRequests }) {}
 */
export function withRequests<R extends object>(requests: R) {
  class Sender {}
  Object.assign(Sender.prototype, requests)
  return Sender as unknown as new () => R
}
