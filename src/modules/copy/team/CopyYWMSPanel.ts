import { gameData } from '../../../core/app'
import { MAX_STARS } from '../../../data/copy/copyRules'
import { COPYTYPE } from '../../../data/types/CopyType'
import { onPress } from '../../../ui/display/onPress'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { awardRow } from '../awardRow'
import type { CopyModule } from '../CopyModule'
import { CopyNoteView } from '../entries/CopyNoteView'
import type { copyJuexuePanel } from './CopyYWMSPanel.layout'
import { openTeams, showMatching, toggleMatching } from './matching'

const LAST_FLOOR = 9
const { COPY_WYMS } = COPYTYPE

/** The cave of manuals, which teams climb floor by floor. */
export class CopyYWMSPanel extends NxBaseTabPanel<CopyModule, typeof copyJuexuePanel> {
  constructor(place: TabPlace<CopyModule>) {
    super(place, 'copyJuexuePanel.ExportJson')
    const { teamInfo, vipInfo, eventTypes } = gameData
    const { missions = [], missionIds = [] } = COPYTYPE.getCopyTemplate(COPY_WYMS) ?? {}
    const aim = { aimCopyId: COPY_WYMS, missionId: missionIds[0] ?? 0 }
    this.getChildByName('notePos').addChild(new CopyNoteView(COPY_WYMS, this.module))
    awardRow(this.getChildByName('cell1'), { showCount: false }).setData(missions[0]?.passItems)

    const { maxMissionId, maxMissionStar } = vipInfo.getCopyInfo(COPY_WYMS)
    const canSweep = maxMissionId === missionIds[LAST_FLOOR] && maxMissionStar >= MAX_STARS
    this.getChildByName('sweepBtn').setVisible(canSweep)
    onPress(this.getChildByName('sweepBtn'), () => this.module.controller.showBuyCopySweepPanel(COPY_WYMS))
    onPress(this.getChildByName('teamBtn'), () => openTeams(aim))
    onPress(this.getChildByName('autoBtn'), () => toggleMatching(aim), { ignoresSecondTap: true })
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateMatch)
    this.updateMatch()
  }

  private updateMatch() {
    showMatching(this.getChildByName('autoBtn'))
  }
}
