/**
 * Returns the base class of a sender whose requests are in separate files:
 *
 *     class SelfDataMessageSender extends withRequests({ ...bagRequests, ...taskRequests }) {}
 */
export function withRequests<R extends object>(requests: R) {
  class Sender {}
  Object.assign(Sender.prototype, requests)
  return Sender as unknown as new () => R
}
