import { int, text } from '../../core/kinds'
import { record } from '../../core/record'

/** A question of the guild quiz. */
export class ClubQuestionTemplateInfo extends record({ id: int, answer: text, question: text }) {}
