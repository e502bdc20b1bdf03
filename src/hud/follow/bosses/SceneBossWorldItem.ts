import { gameData } from '../../../core/app'
import { CountDownTimer } from '../../../data/labels/CountDownTimer'
import type { BossTemplateInfo } from '../../../data/tables/BossTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { sceneBossWorldItem } from './SceneBossWorldItem.layout'

/** One boss in the list over the map. */
export class SceneBossWorldItem extends NxNode<typeof sceneBossWorldItem> {
  private readonly cdLabel = this.getChildByName('Label_cd')
  private readonly timer = this.keep(new CountDownTimer())

  constructor(readonly boss: BossTemplateInfo) {
    super('SceneBossWorldItem.ExportJson')
    const { name = '', level = 0 } = boss.getMonsterTemplate() ?? {}
    const [nameLabel, levelLabel] = [this.getChildByName('Label_nameLvl'), this.getChildByName('Label_level')]
    nameLabel.setString(name)
    levelLabel.setString(`lv.${level}`)
    for (const label of [nameLabel, levelLabel]) label.setColor(COLORTYPE.white)
    this.updateState()
  }

  updateState() {
    const { bossInfo, serverTime } = gameData
    const seconds = bossInfo.getBossRefreshDate(this.boss.bossID) - serverTime.getServerTimeSec()
    this.timer.dispose()
    if (seconds <= 0) return this.showBack()
    this.cdLabel.setColor(legibleColor(COLORTYPE.red, COLORTYPE.white))
    this.timer.setLabel(this.cdLabel)
    this.timer.start(seconds, undefined, () => this.showBack())
  }
  private showBack() {
    this.cdLabel.setColor(legibleColor(COLORTYPE.green, COLORTYPE.white))
    this.cdLabel.setString('已刷新')
  }

  setSelectState(isSelected: boolean) {
    this.getChildByName('selectImg').setVisible(isSelected)
  }
}
