import type { BossTemplateInfo } from '../../../data/tables/BossTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { lv } from '../../../ui/text/lv'
import { BossCountDown } from './BossCountDown'
import type { sceneBossWorldItem } from './SceneBossWorldItem.layout'

/** A boss in the list over the map. */
export class SceneBossWorldItem extends NxNode<typeof sceneBossWorldItem> {
  private readonly countDown: BossCountDown

  constructor(readonly boss: BossTemplateInfo) {
    super('SceneBossWorldItem.ExportJson')
    const { name = '', level = 0 } = boss.getMonsterTemplate() ?? {}
    const nameLabel = this.getChildByName('Label_nameLvl')
    const levelLabel = this.getChildByName('Label_level')
    nameLabel.setString(name)
    levelLabel.setString(lv(level))
    for (const label of [nameLabel, levelLabel]) label.setColor(COLORTYPE.white)
    this.countDown = this.keep(new BossCountDown(this.getChildByName('Label_cd'), boss.bossID))
  }

  updateState() {
    this.countDown.update()
  }

  setSelectState(isSelected: boolean) {
    this.getChildByName('selectImg').setVisible(isSelected)
  }
}
