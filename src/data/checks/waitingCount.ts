import { app } from '../../core/app'

/** Returns the total count of these kinds of red dots, or 0 before the player first enters the game. */
export const waitingCount = (...kinds: readonly number[]) => app.mainPopTester?.getPopCount(kinds) ?? 0
