/**
 * The time zone of this machine when the process started, in hours ahead of UTC. The practice server uses it, so that
 * the game's evening is the player's own. Zones with a half hour are rounded, because messages contain only whole hours.
 * The client uses the zone that its server sends.
 */
export const TIME_ZONE = Math.round(-new Date().getTimezoneOffset() / 60)
