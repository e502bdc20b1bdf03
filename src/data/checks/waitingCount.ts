import { app } from '../../core/app'

/** How much waits behind the red dots of some kinds; nothing before the game is first entered. */
export const waitingCount = (...kinds: readonly number[]) => app.mainPopTester?.getPopCount(kinds) ?? 0
