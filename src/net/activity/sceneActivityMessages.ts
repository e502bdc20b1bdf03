import { byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { flag } from '../wire/optional'

// The quiz

/** Sent in place of an answer when the player enters or leaves the quiz. */
export const QuizPresence = { come: 0, leave: 1 } as const
export class QuizRequest extends message(MESSAGETYPE.ANSWER_MAININFO, {
  /** The chosen answer, or a `QuizPresence`. */
  value: int,
}) {}
export class QuizQuestionAnswer extends message(MESSAGETYPE.ANSWER_MAININFO, {
  /** Seconds left. */
  time: int,
  num: byte,
  round: byte,
  questionId: int,
  totalNum: short,
  answerNumList: list(ubyte, record({ answerId: int, count: int, isChosen: flag })),
}) {}
export class QuizGainsAnswer extends message(MESSAGETYPE.ANSWER_INFO, { score: int, exp: long, copper: int }) {}
/** Kinds of notice. The client treats unknown kinds as `gaveUpMostPopular`. */
export const QuizNews = { chosen: 0, gaveUpMostPopular: 1, leastPopular: 1990 } as const
/** Something that another player did in the quiz. */
export class QuizNoticeAnswer extends message(MESSAGETYPE.ANSWER_NOTICE, {
  kind: short,
  answerId: int,
  name: playerName,
}) {}
export class QuizResultAnswer extends message(MESSAGETYPE.ANSWER_RESULT, { text }) {}
export class QuizChoicesAnswer extends message(MESSAGETYPE.ANSWER_STATE, { firstChoice: int, secondChoice: int }) {}

// The rain of red packets

export class HongbaoRainAnswer extends message(MESSAGETYPE.HONGBAO_RAIN_NOTICE, { kind: byte }) {}
export class HongbaoClaimRequest extends message(MESSAGETYPE.HONGBAO_RAIN_CLAIM, { kind: byte }) {}
export class HongbaoClaimAnswer extends message(MESSAGETYPE.HONGBAO_RAIN_CLAIM, { state: byte }) {}
