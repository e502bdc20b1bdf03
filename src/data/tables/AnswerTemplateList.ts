import { AnswerTemplateInfo } from './AnswerTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class AnswerTemplateList extends OrderedTemplateList<typeof AnswerTemplateInfo> {
  constructor() {
    super(AnswerTemplateInfo)
  }

  getTemplateByGroudId(questionId: number) {
    return this.recordsInOrder.find((answers) => answers.questionId === questionId)
  }
}
