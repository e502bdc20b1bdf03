import { bool, byte, int, list, long, short, unused } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { ScenePoint, speed, WalkRecord } from '../wire/sceneRecords'

// On foot

/**
 * The path that the own role starts to walk, beginning with its current position. That position alone means that it
 * stops.
 */
export class MovePathRequest extends message(MESSAGETYPE.ROLE_MOVE_PATH, {
  roleId: long,
  points: list(short, ScenePoint),
}) {}
export class RoleMoveAnswer extends message(MESSAGETYPE.ROLE_MOVE_PATH, { roleId: long, walk: WalkRecord }) {}
/** Progress of the own role on its path. */
export class MovePositionRequest extends message(MESSAGETYPE.ROLE_MOVE_POS, {
  x: short,
  y: short,
  /** Index of the next point on the path, without the start. */
  step: short,
}) {}

/** The own role is stuck in a blocked place and requests to be moved here. */
export class PositionFixRequest extends message(MESSAGETYPE.POSITION_FIX, { x: short, y: short }) {}
export class PositionFixAnswer extends message(MESSAGETYPE.POSITION_FIX, { roleId: long, x: short, y: short }) {}
export class PositionSyncAnswer extends message(MESSAGETYPE.PLAYER_TONGBU, {
  unused: unused(1),
  roleId: long,
  x: int,
  y: int,
}) {}

// Mounted

export class RideRequest extends message(MESSAGETYPE.HORSE_MOUNT, { isRiding: bool }) {}
export class RideAnswer extends message(MESSAGETYPE.HORSE_MOUNT, { roleId: long, isRiding: bool, speed }) {}

// Through the air

export class JumpAnswer extends message(MESSAGETYPE.OBJECT_JUMP, {
  objId: long,
  objType: byte,
  jumpKind: byte,
  x: short,
  y: short,
}) {}
export class JumpPointRequest extends message(MESSAGETYPE.JUMP_POINT, { jumpPointId: int, jumpKind: byte }) {}
export class JumpPointAnswer extends message(MESSAGETYPE.JUMP_POINT, {
  roleId: long,
  jumpPointId: int,
  jumpKind: byte,
}) {}
export class RushRequest extends message(MESSAGETYPE.ROLE_RUSH, { x: short, y: short }) {}
export class RushAnswer extends message(MESSAGETYPE.ROLE_RUSH, { roleId: long, x: short, y: short }) {}
