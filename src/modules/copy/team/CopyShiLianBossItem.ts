import { gameData } from '../../../core/app'
import type { CopyMissionTemplateInfo } from '../../../data/tables/CopyMissionTemplateInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { lv } from '../../../ui/text/lv'
import type { copyShilianItem } from './CopyShiLianBossPanel.layout'

/** A boss of the trial. */
export class CopyShiLianBossItem extends NxNode<typeof copyShilianItem> {
  readonly levelOK: boolean

  constructor(
    readonly mission: CopyMissionTemplateInfo,
    index: number,
  ) {
    super('copyShilianItem.ExportJson')
    const level = mission.getNeedLevel() ?? 0
    this.levelOK = level <= gameData.selfPlayerInfo.level
    this.getChildByName('bg').loadOutPic(`copy_bossCard${index + 1}.jpg`)
    this.getChildByName('titleLabel').setString(mission.name)
    this.getChildByName('levelLabel').setString(lv(level))
    this.getChildByName('conditionLabel').setVisible(!this.levelOK)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectedImg').setVisible(selected)
  }
}
