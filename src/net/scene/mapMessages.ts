import { int, short } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class EnterMapRequest extends message(MESSAGETYPE.ENTER_MAP, {
  /** The gate that the role goes through. −1 = enter the map on which the server has placed the role. */
  gateId: int,
}) {}
/** Replaces the previous map. */
export class EnterMapAnswer extends message(MESSAGETYPE.ENTER_MAP, { mapId: int, x: int, y: int }) {}
/** Sent when the map is loaded. The server then sends the objects on it. */
export class MapLoadedRequest extends message(MESSAGETYPE.MAP_LOADED, {}) {}

export class FlyToMapRequest extends message(MESSAGETYPE.MAP_TRANSFER, { mapId: int }) {}
/** Flies to a point without using up a fly shoe. */
export class FlyToPointRequest extends message(MESSAGETYPE.MAP_FLY_DIRECT, { mapId: int, x: short, y: short }) {}
