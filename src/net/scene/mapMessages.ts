import { int, short } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class EnterMapRequest extends message(MESSAGETYPE.ENTER_MAP, {
  /** The gate that the role goes through; −1 for the map where the server has it. */
  gateId: int,
}) {}
/** Ends the map before it. */
export class EnterMapAnswer extends message(MESSAGETYPE.ENTER_MAP, { mapId: int, x: int, y: int }) {}
/** The client knows the ground and waits for what stands on it. */
export class MapLoadedRequest extends message(MESSAGETYPE.MAP_LOADED, {}) {}

export class FlyToMapRequest extends message(MESSAGETYPE.MAP_TRANSFER, { mapId: int }) {}
/** Costs no fly shoe. */
export class FlyToPointRequest extends message(MESSAGETYPE.MAP_FLY_DIRECT, { mapId: int, x: short, y: short }) {}
