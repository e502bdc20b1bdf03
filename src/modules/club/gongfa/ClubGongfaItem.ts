import { gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import { lv } from '../../../ui/text/lv'
import type { clubGongfaItem } from './ClubGongfaPanel.layout'

/** In the order of `gongfaAttrIdList`. */
const names = ['势如破竹', '生生不息', '星移月荫', '不动如山', '踏雪无痕', '行云流水', '万夫莫敌', '百折不摧']

/** A guild skill with its level. Before it is open, it shows the level that the player needs. */
export class ClubGongfaItem extends NxNode<typeof clubGongfaItem> {
  readonly needLevel: number

  constructor(
    /** The id of the attribute that the skill raises. */
    readonly attributeId: number,
    /** The number of its pictures, from 1 on. */
    readonly number: number,
  ) {
    super('clubGongfaItem.ExportJson')
    this.needLevel = gameData.clubInfo.getClubGongfaNeedLevel(attributeId)
    this.getChildByName('manImg').loadOutPic(`club/clubGongfaMan${number}.png`)
    this.getChildByName('nameLabel').setString(names[number - 1] ?? '')
    this.getChildByName('conditionLabel').setString(`(${this.needLevel}级开启)`)
    this.updateView()
  }

  updateView() {
    const { clubInfo, selfPlayerInfo } = gameData
    const isOpen = selfPlayerInfo.level >= this.needLevel
    this.getChildByName('levelLabel').setVisible(isOpen)
    this.getChildByName('conditionLabel').setVisible(!isOpen)
    this.getChildByName('levelLabel').setString(lv(clubInfo.gongfaAttrList.get(this.attributeId) ?? 0))
    this.getChildByName('huanTester').setVisible(clubInfo.canRaiseGongfa(this.attributeId))
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }
}
