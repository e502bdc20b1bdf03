import { DropsEnterAnswer, DropsLeaveAnswer } from '../../src/net/scene/thingMessages'
import type { Kind } from './Crowd'
import { nextId } from './ids'

/** Something that lies on the ground for whoever may take it. */
export class SceneDrop {
  readonly dropId = nextId()

  constructor(
    readonly templateId: number,
    readonly count: number,
    /** 0: everybody's. */
    public ownerId: number,
    /** Its members may take it as well; 0 for none. */
    public teamId: number,
    public x: number,
    public y: number,
  ) {}
}

export const dropKind: Kind<SceneDrop> = {
  show: (player, drops) => player.send(DropsEnterAnswer, { drops: [...drops] }),
  hide: (player, drops) => player.send(DropsLeaveAnswer, { dropIds: drops.map(({ dropId }) => dropId) }),
}
