import { bool, byte, int, list, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class TitleWearRequest extends message(MESSAGETYPE.TITLE_WEAR, {
  titleType: byte,
  /** 0 = take off the worn title. */
  titleId: int,
}) {}
export class TitleWearAnswer extends message(MESSAGETYPE.TITLE_WEAR, {
  /** 0 = none. */
  titleId: int,
}) {}

export class TitlesAnswer extends message(MESSAGETYPE.TITLES_UPDATE, {
  titles: list(
    int,
    record({
      id: int,
      isWorn: bool,
      /** In seconds. 0 = never. */
      endTime: int,
    }),
  ),
}) {}
export class TitlesRemovedAnswer extends message(MESSAGETYPE.TITLE_LIST_REMOVEITEM, { titleIds: list(ubyte, int) }) {}
