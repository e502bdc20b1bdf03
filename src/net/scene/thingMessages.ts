import { int, list, long, short, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { flag, optional } from '../wire/optional'

// Drops

export class SceneDropRecord extends record({
  dropId: int,
  templateId: int,
  /** 0 = free for everybody. */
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
  /** `point` is `undefined` for removed ones. */
  collects: list(short, record({ collectId: int, point: optional(SceneCollectRecord, flag) })),
}) {}
/** Starts gathering, or stops if both ids are 0. */
export class CollectRequest extends message(MESSAGETYPE.COLLECT, { collectId: int, templateId: int }) {}
export class CollectCompleteRequest extends message(MESSAGETYPE.COLLECT_COMPLETE, {}) {}
export class CollectStatesAnswer extends message(MESSAGETYPE.ROLES_COLLECT_STATE, {
  /** `collectId` 0 = the role gathers nothing. */
  roles: list(short, record({ roleId: long, collectId: int })),
}) {}
