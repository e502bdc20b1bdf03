import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { answerItemView } from './AnswerItemView.layout'

/** The round from which on the votes of all players are visible. */
const VOTES_SHOWN = 2

/** One of the four answers to a question. */
export class AnswerItemView extends NxNode<typeof answerItemView> {
  id = 0
  /** Whether the server has recorded this as the player's answer. */
  isUserChoose = false

  constructor(
    letter: string,
    /** Index among the answers of each question. */
    private readonly place: number,
  ) {
    super('AnswerItemView.ExportJson')
    this.getChildByName('numLabel').setString(`${letter}:`)
  }

  /** Does nothing if the question is not in the table. */
  update() {
    const { answerInfo, templates } = gameData
    const question = templates.answerTemplateList.getTemplateByGroudId(answerInfo.questionId)
    if (!question) return
    this.id = Number(question.answerIdArr[this.place])
    this.getChildByName('answerLabel_0').setString(app.descriptionTable.getDescription(this.id))
    const votes = answerInfo.answerNumList.find(({ answerId }) => answerId === this.id)
    this.isUserChoose = votes?.isChosen ?? false
    this.showRate(votes?.count)
  }

  private showRate(count = 0) {
    const { round, totalNum, answerNumList } = gameData.answerInfo
    const isShown = round >= VOTES_SHOWN
    this.getChildByName('rateBg').setVisible(isShown)
    const label = this.getChildByName('rateLabel')
    label.setVisible(isShown)
    if (!isShown) return
    const rate = count && totalNum ? Math.round((count * 1000) / totalNum) / 10 : 0
    const isLowest = rate <= 0 || count === Math.min(...answerNumList.map((votes) => votes.count))
    label.setString(`支持率:${rate}%`)
    label.setColor(legibleColor(isLowest ? COLORTYPE.red : COLORTYPE.green, COLORTYPE.brown))
  }

  selected(isSelected: boolean) {
    this.getChildByName('selectedBg').setVisible(isSelected)
  }
}
