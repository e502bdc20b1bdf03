import { bool, byte, int, list, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class TitleWearRequest extends message(MESSAGETYPE.TITLE_WEAR, {
  titleType: byte,
  /** 0 takes the worn one off. */
  titleId: int,
}) {}
export class TitleWearAnswer extends message(MESSAGETYPE.TITLE_WEAR, {
  /** 0 for none. */
  titleId: int,
}) {}

export class TitlesAnswer extends message(MESSAGETYPE.TITLES_UPDATE, {
  titles: list(
    int,
    record({
      id: int,
      isWorn: bool,
      /** Seconds; 0 never. */
      endTime: int,
    }),
  ),
}) {}
export class TitlesRemovedAnswer extends message(MESSAGETYPE.TITLE_LIST_REMOVEITEM, { titleIds: list(ubyte, int) }) {}
