import { list, short } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { noticeParam } from './noticeParam'

/** News of the game: the first value is the notice's id, the others fill its text. */
export class PlayerNoticeAnswer extends message(MESSAGETYPE.PLAYER_NOTICE, { params: list(short, noticeParam) }) {}
