import { app, gameData } from '../../../core/app'
import type { TitleTemplateInfo } from '../../../data/tables/TitleTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { BattlePowerView } from '../../bars/BattlePowerView'
import { NxNode } from '../../display/NxNode'
import { FigureIconView } from '../../effects/FigureIconView'
import { CardTip, ROW_WIDTH } from './CardTip'

const STAGE_HEIGHT = 90
const POWER_HEIGHT = 40

/** A title with its look, its attributes and its source. */
export class TitleTip extends CardTip {
  constructor({ id, name, quality, battlePower, properties, toolId }: TitleTemplateInfo) {
    super(name, COLORTYPE.getColorByQuality(quality))
    this.addStage(id)
    this.addBattlePower(battlePower)
    this.addHeading('【称号属性】')
    this.addProperties(properties)
    const source = gameData.templates.itemTemplateList.records.get(toolId)?.getSourceText()
    if (!source) return
    this.addHeading('【获取途径】')
    this.addText(source)
  }

  /** Shows the title on a dark background, because titles are too light for paper. */
  private addStage(id: number) {
    const stage = new NxNode()
    stage.setContentSize(ROW_WIDTH, STAGE_HEIGHT)
    const ground = stage.addChild(app.uiFactory.newNxSprite())
    ground.loadOutPic('tipHeadBack.png', () => ground.setScale(ROW_WIDTH / ground.width))
    const title = stage.addChild(new FigureIconView(id))
    for (const part of [ground, title]) part.setPosition(ROW_WIDTH / 2, STAGE_HEIGHT / 2)
    this.addRow(stage)
  }
  private addBattlePower(value: number) {
    const row = new NxNode()
    row.setContentSize(ROW_WIDTH, POWER_HEIGHT)
    const power = row.addChild(new BattlePowerView(false))
    power.setNum(value)
    power.setPositionY(POWER_HEIGHT)
    this.addRow(row)
  }
}
