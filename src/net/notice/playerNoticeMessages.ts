import { list, short } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { noticeParam } from './noticeParam'

/** A notice about the game. The first value is its id, and the others fill in its text. */
export class PlayerNoticeAnswer extends message(MESSAGETYPE.PLAYER_NOTICE, { params: list(short, noticeParam) }) {}
