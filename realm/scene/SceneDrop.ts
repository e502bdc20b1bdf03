import { DropsEnterAnswer, DropsLeaveAnswer } from '../../src/net/scene/thingMessages'
import type { Kind } from './Crowd'
import { nextId } from './ids'

/** An item on the ground. */
export class SceneDrop {
  readonly dropId = nextId()

  constructor(
    readonly templateId: number,
    readonly count: number,
    /** 0 = anyone may take it. */
    public ownerId: number,
    /** Members of this team may take it too. 0 = none. */
    public teamId: number,
    public x: number,
    public y: number,
  ) {}
}

export const dropKind: Kind<SceneDrop> = {
  show: (player, drops) => player.send(DropsEnterAnswer, { drops: [...drops] }),
  hide: (player, drops) => player.send(DropsLeaveAnswer, { dropIds: drops.map(({ dropId }) => dropId) }),
}
