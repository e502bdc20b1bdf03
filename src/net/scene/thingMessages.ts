import { int, list, long, short, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { flag, optional } from '../wire/optional'

// Drops

export class SceneDropRecord extends record({
  dropId: int,
  templateId: int,
  /** 0: everybody's. */
  ownerId: long,
  teamId: long,
  x: int,
  y: int,
}) {}
export class DropsEnterAnswer extends message(MESSAGETYPE.DROPS_ADD, { drops: list(int, SceneDropRecord) }) {}
export class DropsLeaveAnswer extends message(MESSAGETYPE.DROPS_REMOVE, { dropIds: list(int, int) }) {}
export class DropOwnerAnswer extends message(MESSAGETYPE.DROP_OWNER, { dropId: int, ownerId: long }) {}
export class PickUpRequest extends message(MESSAGETYPE.PICK_UP, { dropId: int }) {}

// Things to gather

export class SceneCollectRecord extends record({ warState: long, templateId: int, x: ushort, y: ushort }) {}
export class CollectsAnswer extends message(MESSAGETYPE.COLLECTS_UPDATE, {
  /** Those without a point are gone. */
  collects: list(short, record({ collectId: int, point: optional(SceneCollectRecord, flag) })),
}) {}
/** The role begins to gather; it ends with 0 and 0. */
export class CollectRequest extends message(MESSAGETYPE.COLLECT, { collectId: int, templateId: int }) {}
export class CollectCompleteRequest extends message(MESSAGETYPE.COLLECT_COMPLETE, {}) {}
export class CollectStatesAnswer extends message(MESSAGETYPE.ROLES_COLLECT_STATE, {
  /** What each role gathers; 0 for nothing. */
  roles: list(short, record({ roleId: long, collectId: int })),
}) {}
