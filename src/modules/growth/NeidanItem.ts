import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { HorseNeidanTemplateInfo } from '../../data/tables/HorseNeidanTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import type { UpgSysHorseInfo } from '../../data/upgrade/UpgSysHorseInfo'
import type { UpgSysPartnerInfo } from '../../data/upgrade/UpgSysPartnerInfo'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import type { neidanItem } from './NeidanPanel.layout'

/** The mount or partner that eats the pills. */
export interface Eater {
  readonly info: UpgSysHorseInfo | UpgSysPartnerInfo
  eat(templateId: number): void
  /** The message at the limit. Without it, the button is disabled instead. */
  readonly fullText?: string
}

/** A kind of pill and its effect so far. Each tap uses one. */
export class NeidanItem extends NxNode<typeof neidanItem> {
  private readonly bar = this.getChildByName('barNode').addChild(new ExpShowView(473, 24))
  private readonly cell = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid({ swallow: false }))
  private readonly bonus = this.getChildByName('propertyNode').addChild(
    app.uiFactory.newRichLabel(478, '', COLORTYPE.system, 18),
  )
  private readonly limit: number
  private eaten = 0

  constructor(
    private readonly pill: HorseNeidanTemplateInfo,
    private readonly eater: Eater,
  ) {
    super('neidanItem.ExportJson')
    this.limit = Math.max(1, pill.numLimit)
    this.cell.setIsShowEffect(false)
    this.cell.setTempInfoId(pill.templateId)
    onPress(this.getChildByName('optionBtn'), () => this.eat(), inList)
    this.updateView()
    this.listen(eater.info, gameData.eventTypes.ugpSys_Info_update, this.updateView)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateView)
  }

  private updateView() {
    const { pill, eater, limit } = this
    const owned = gameData.bagInfo.getItemCountByTempId(pill.templateId)
    this.eaten = eater.info.neidanList.get(pill.templateId) ?? 0
    this.bar.setNum(this.eaten, limit)
    this.cell.setHaveNeedCount(owned, 1)
    const isUsable = owned > 0 && (this.eaten < limit || eater.fullText !== undefined)
    setNxBtnEnabled(this.getChildByName('optionBtn'), isUsable)
    this.bonus.setString(this.bonusText)
  }
  private get bonusText() {
    const totals = new Map(this.pill.propertyList.map(({ id, value }) => [id, value * this.eaten]))
    return [...totals]
      .sort(([a], [b]) => a - b)
      .map(([id, total]) => `${PROPERTYTYPE.getPropertyName(id)}${COLORTYPE.greenText(`+${total}`)} `)
      .join('')
  }

  private eat() {
    const { eater, pill } = this
    if (this.eaten < this.limit) eater.info.pillRequest.send(() => eater.eat(pill.templateId))
    else say(eater.fullText)
  }
}
