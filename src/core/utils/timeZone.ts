import { MS } from './times'

/** How far this machine was ahead of UTC when the process started, in minutes. */
const ahead = -new Date().getTimezoneOffset()

/**
 * The time zone of the practice server, in hours ahead of UTC. It is that of this machine, so that the game's evening is
 * the player's own. Messages contain only whole hours. The client uses the zone that its server sends.
 */
export const TIME_ZONE = Math.round(ahead / 60)

/**
 * Milliseconds. Not 0 in zones with half hours. `npm start` adds it to the practice server's clock, so that the game shows
 * the time of this machine there, too.
 */
export const REST_OF_ZONE = ahead * MS.minute - TIME_ZONE * MS.hour
