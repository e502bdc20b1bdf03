import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { dropsFor, isFarAbove } from '../../data/boss/bossRules'
import type { BossTemplateInfo } from '../../data/tables/BossTemplateInfo'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { NxNode } from '../../ui/display/NxNode'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import type { BossController } from './BossController'
import type { bossDropBox } from './BossDropBoxView.layout'

const COLUMNS = 4
const GAP = 8

/** The drops of the selected boss, and a box for reminders. */
export class BossDropBoxView extends NxNode<typeof bossDropBox> {
  private readonly cells = this.getChildByName('cells').setCallbacks(this.newCell, (index) => index, this)
  private readonly checkBox = this.getChildByName('CheckBox_attent')
  private boss: BossTemplateInfo | undefined
  private drops: BossTemplateInfo['dropItems'] = []

  constructor(
    private readonly controller: BossController,
    private readonly kind: number,
  ) {
    super('bossDropBox.ExportJson')
    this.setAnchorPoint(0.5, 0.5)
    this.checkBox.setHandler(this, this.clickCheckboxHandle)
    const { bossInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(bossInfo, eventTypes.worldBoss_selected, this.updateBossSel)
    this.listen(bossInfo, eventTypes.worldBoss_attentState, this.updateCheckBox)
    this.listen(bossInfo, eventTypes.worldBoss_tire_value, this.updateNote)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.updateNote)
    this.updateBossSel()
  }

  private updateBossSel() {
    const boss = this.controller.selectedBossDic.get(this.kind)
    if (boss === this.boss) return
    this.boss = boss
    const { selfPlayerInfo, templates } = gameData
    this.drops = boss ? dropsFor(selfPlayerInfo.career, boss, templates.itemTemplateList) : []
    const size = { width: CELL_SIZE, height: CELL_SIZE }
    this.cells.clearItems()
    this.cells.setFormat(COLUMNS, this.drops.length, size, GAP, GAP, true, -GAP, -GAP)
    this.updateCheckBox()
    this.updateNote()
  }
  private updateCheckBox() {
    const { boss } = this
    this.checkBox.setSelectState(boss !== undefined && gameData.bossInfo.getBossIsAttented(boss.bossID))
  }
  private newCell(index: number) {
    const cell = app.uiFactory.newItemGrid({ swallow: false })
    cell.setShowCount(false)
    cell.setInfo(this.drops[index])
    return cell
  }

  /** Warns players who can win nothing. */
  private updateNote() {
    if (!this.boss) return
    const isTooStrong = isFarAbove(gameData.selfPlayerInfo.level, this.boss.getMonsterTemplate()?.level ?? 0)
    const note = this.getNote(isTooStrong)
    this.getChildByName('Label_note').setString(note)
    this.getChildByName('ImageView_noteBg').setVisible(note !== '')
  }
  private getNote(isTooStrong: boolean) {
    const { bossInfo, templates } = gameData
    const { TYPE_WORLD, TYPE_XWJD } = templates.bossTemplateList
    if (this.kind === TYPE_XWJD) return ''
    if (isTooStrong) return app.languagePack.getText('boss.text4')
    return this.kind === TYPE_WORLD && bossInfo.isTireFull() ? app.languagePack.getText('boss.text10') : ''
  }

  private clickCheckboxHandle() {
    if (!this.boss) return
    const isFollowed = this.checkBox.getSelectState()
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    app.bossMessageSender.attentBoss(this.boss.bossID, isFollowed)
    sayText(isFollowed ? 'boss.text2' : 'boss.text3')
  }
}
