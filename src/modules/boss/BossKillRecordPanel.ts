import { app, gameData } from '../../core/app'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { bossKillRecordPanel } from './BossKillRecordPanel.layout'

const MAX_LINES = 7
/** Height of the area for the lines. Up to five of them are far enough apart for a thumb. */
const ROOM = 225
const SPACIOUS_LINES = 5
const KILLER_COLOR = '0x235D8D'

/** The latest kills of a boss. */
export class BossKillRecordPanel extends BasePanel<typeof bossKillRecordPanel> {
  override maskOpacity = MODEVALUETYPE.none

  constructor(bossId: number) {
    super('bossKillRecordPanel.ExportJson')
    const { bossInfo, serverTime } = gameData
    const kills = bossInfo.killRecordDic.get(bossId) ?? []
    const lines = kills
      .slice(0, MAX_LINES)
      .map(
        ({ roleName, time }) =>
          `${serverTime.secondsToDateString8(time)}   被[${KILLER_COLOR}]${playerText(roleName)}[-]击杀`,
      )
    this.getChildByName('empty').setVisible(!lines.length)
    const pitch = ROOM / Math.max(SPACIOUS_LINES, lines.length)
    for (const [i, line] of lines.entries()) {
      const label = this.getChildByName('records').addChild(app.uiFactory.newRichLabel(440, line, COLORTYPE.system, 22))
      label.setPositionY(-i * pitch)
    }
  }
}
