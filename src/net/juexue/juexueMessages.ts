import { byte, int, list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'

// Manuals. No request has an answer of its own.

const move = { juexueId: short, zhaoshi: short }
export class ZhaoshiActiveRequest extends message(MESSAGETYPE.PP_JUEXUE_ACTIVE, move) {}
export class ZhaoshiUpdateRequest extends message(MESSAGETYPE.PP_JUEXUE_UPDATE, move) {}
export class MeridianActiveRequest extends message(MESSAGETYPE.PP_JUEXUE_ACTIVE_MERIDIAN, { juexueId: short }) {}
export class MeridianBreachRequest extends message(MESSAGETYPE.PP_JUEXUE_BREACH_MERIDIAN, { juexueId: short }) {}
export class JuexueOpenRequest extends message(MESSAGETYPE.PP_JUEXUE_OPEN, { juexueId: short }) {}

export class JuexueAnswer extends message(MESSAGETYPE.PP_JUEXUE_INFO, {
  manuals: list(
    ubyte,
    record({
      juexueId: short,
      juexueExp: int,
      juexueStage: short,
      /** Moves that are not listed stay as they are. */
      zhaoshi: list(ubyte, record({ zhaoshi: byte, level: byte, count: long })),
    }),
  ),
}) {}

// The quest for a skill

export class JysgRequest extends message(MESSAGETYPE.JYSG_INFO, {}) {}
export class JysgAnswer extends message(MESSAGETYPE.JYSG_INFO, {
  stage: byte,
  // Entries of the stage
  doneIds: list(ubyte, int),
  claimableIds: list(ubyte, int),
  killedBossIds: list(ubyte, int),
}) {}
