import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { texts } from './textKinds'

/** The answers to a question of the world quiz, as keys of the description table. */
export class AnswerTemplateInfo extends record({ questionId: int, answerIdArr: texts }) {}
