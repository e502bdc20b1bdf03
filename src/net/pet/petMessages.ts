import { bool, byte, list, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { PetInfoItem } from '../../data/pet/PetInfoItem'
import { MESSAGETYPE } from '../../data/types/MessageType'

/** Summons a pet, or extends its time if the player has it already. */
export class PetCallRequest extends message(MESSAGETYPE.PET_CALL, { petId: byte, withIngots: bool }) {}
export class PetPlayRequest extends message(MESSAGETYPE.PET_INTHEPLAY, { petId: byte }) {}
/** Turns the look of a pet on or off for its upgraded form. */
export class PetLookRequest extends message(MESSAGETYPE.PET_CHANGE, { petId: byte, isOn: bool }) {}

export class PetsAnswer extends message(MESSAGETYPE.PET_INFO, { pets: list(ubyte, PetInfoItem) }) {}
export class PetAlertAnswer extends message(MESSAGETYPE.PET_ALERT, {
  /** One of `PetAlert`. */
  kind: byte,
  petId: byte,
}) {}
