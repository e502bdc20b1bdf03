import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import type { OpenActivityTemplateInfo } from '../../data/tables/OpenActivityTemplateInfo'
import { RaceAward } from '../../data/tables/OpenActivityTemplateList'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { CellDropBagList } from '../../ui/grids/CellDropBagList'
import { RichLabel } from '../../ui/text/RichLabel'
import type { actOpenActivityItem } from './OpenChongBangPanel.layout'
import { endDayOf, type Race } from './races'

/** An award of a race. It can be claimed after the race. */
export class OpenChongBangItem extends NxNode<typeof actOpenActivityItem> {
  private readonly request = new OneRequest()

  constructor(
    private readonly race: Race,
    private readonly award: OpenActivityTemplateInfo,
  ) {
    super('actOpenActivityItem.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    const awards = new CellDropBagList(4, { space: 5, needBlank: false })
    this.getChildByName('awardPos')
      .addChild(awards)
      .setData(award.awards[0]?.[0] ?? 0, selfPlayerInfo.career)
    this.addChild(new RichLabel(500, describe(race, award), COLORTYPE.system, 22)).setPosition(16, 106)
    const claim = () => this.request.send(() => app.selfDataMessageSender.sendGetLeiChongAward(award.id))
    onPress(this.getChildByName('getBtn'), claim, inList)
    this.updateResult()
    this.listen(openActivityInfo, eventTypes.playerInfo_openActivityInfoUpdate, this.updateResult)
    this.listen(openActivityInfo, eventTypes.openInfo_recordsUpdate, this.updateResult)
    this.listen(openActivityInfo, eventTypes.openInfo_stateRefresh, this.updateResult)
  }

  private updateResult() {
    const state = this.state
    const isReady = state === RaceAward.ready
    this.getChildByName('getBtn').setVisible(isReady)
    this.getChildByName('popBtn').setVisible(isReady)
    this.getChildByName('getFlag').setVisible(state === RaceAward.claimed || state === RaceAward.missed)
    const isClaimed = state === RaceAward.claimed
    this.getChildByName('getFlag').setFrame(isClaimed ? 'flagNew/ui_hasGotFlag.png' : 'flagNew/ui_notFinishFlag.png')
  }
  /** Each player wins one award per race. Better awards are marked as missed, worse ones are not marked. */
  private get state() {
    const { openActivityInfo, serverTime, templates } = gameData
    const { kind } = this.race
    if (serverTime.getOpenServerDay() < endDayOf(this.race)) return RaceAward.none
    const state = templates.openActivityTemplateList.checkOpenActivityAward(kind)
    const wonId = openActivityInfo.openActivityAwardIdList[kind] ?? 0
    if (state === RaceAward.missed || wonId > this.award.id) return RaceAward.missed
    return wonId === this.award.id ? state : RaceAward.none
  }
}

/** Returns the conditions of an award in words. */
function describe({ terms: [ranked, open, unit], rankedFrom = ranked, need }: Race, award: OpenActivityTemplateInfo) {
  const [value = 0, best, worst = best] = award.conditions[0] ?? []
  const wanted = `${need(value)}${unit}[-]可领取：`
  if (best === undefined) return open + wanted
  const ranks = best === worst ? `${ranked}${best}` : `${rankedFrom}${best}~${worst}`
  return `${ranks}名[-]且达到[0x0DA126]${wanted}`
}
