import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { textsBy } from './textKinds'

/** Not asked by anybody yet. */
export class QuestionTemplateInfo extends record({ id: int, content: text, answer: textsBy(';') }) {}
