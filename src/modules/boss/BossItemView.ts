import { gameData } from '../../core/app'
import type { BossTemplateInfo } from '../../data/tables/BossTemplateInfo'
import { BossCountDown } from '../../hud/follow/bosses/BossCountDown'
import { NxNode } from '../../ui/display/NxNode'
import { lv } from '../../ui/text/lv'
import type { bossWorldItem } from './BossItemView.layout'
import { pictureOf } from './pictureOf'

/** A boss in front of its home, with the time until it returns. */
export class BossItemView extends NxNode<typeof bossWorldItem> {
  private readonly countDown: BossCountDown

  constructor(
    private readonly boss: BossTemplateInfo,
    picture = pictureOf(boss.mapID),
  ) {
    super('bossWorldItem.ExportJson')
    const { name = '', level = 0, figureId = 0 } = boss.getMonsterTemplate() ?? {}
    this.getChildByName('Label_nameTxt').setString(`${name} ${lv(level)}`)
    this.getChildByName('ImageView_bgImg').loadOutPic(`boss/bossSmallMap/s${picture}.png`)
    this.getChildByName('head').loadOutPic(`boss/bossHead/h${figureId}.png`)
    this.countDown = this.keep(new BossCountDown(this.getChildByName('Label_cdTxt'), boss.bossID))
    this.updateIconAttent()
    const { bossInfo, eventTypes } = gameData
    this.listen(bossInfo, eventTypes.worldBoss_statusUpdate, this.updateState)
    this.listen(bossInfo, eventTypes.worldBoss_attentState, this.updateIconAttent)
  }

  private updateState() {
    this.countDown.update()
  }
  private updateIconAttent() {
    this.getChildByName('attent').setVisible(gameData.bossInfo.getBossIsAttented(this.boss.bossID))
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
