import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { say } from '../../../core/say'
import type { CopyChapterInfo } from '../../../data/copy/CopyChapterInfo'
import type { CopyMissionTemplateInfo } from '../../../data/tables/CopyMissionTemplateInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { GUIDECLICKTYPE } from '../../../data/types/GuideClickType'
import type { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { CellList } from '../../../ui/grids/CellList'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { CopyModule } from '../CopyModule'
import { CopyLongWenBigListView } from './CopyLongWenBigListView'
import { CopyLongWenSmallView } from './CopyLongWenSmallView'
import type { copyLongWenTabPanel } from './CopyLongWenTabPanel.layout'
import { openChapter, stageNumber, towerProgress } from './climb'
import { patternIcons } from './patternIcons'

const MIDDLE_STAGE = 4

/** The tower: its chapters or the stages of one, and the rewards of the selected stage. */
export class CopyLongWenTabPanel extends NxBaseTabPanel<CopyModule, typeof copyLongWenTabPanel> {
  private readonly cells = this.getChildByName('cellRewardPos').addChild(
    new CellList(2, { needBlank: false, showCount: false }),
  )
  private content: NxNode | undefined
  /** The stage that was selected last. */
  private stage: CopyMissionTemplateInfo | undefined

  constructor(place: TabPlace<CopyModule>) {
    super(place, 'copyLongWenTabPanel.ExportJson')
    onPress(this.getChildByName('fightBtn'), () => this.fight())
    this.listen(app.eventBus, gameData.eventTypes.copyLongWenSelect, this.selectMissionHandler)
    const chapter = openChapter()
    if (chapter) this.showDetailView(chapter)
  }

  private showDetailView(chapter: CopyChapterInfo) {
    this.showView(new CopyLongWenSmallView(chapter, () => this.showBigList()))
  }
  showBigList() {
    this.showView(new CopyLongWenBigListView((chapter) => this.showDetailView(chapter)))
    app.eventBus.announce(gameData.eventTypes.copyLongWenSelect, undefined)
  }
  private showView(view: NxNode) {
    this.content?.dispose()
    this.content = this.getChildByName('contentPos').addChild(view)
  }

  private selectMissionHandler({ data }: EventOf<'copyLongWenSelect'>) {
    this.getChildByName('rewardContainer').setVisible(data !== undefined)
    this.getChildByName('rewardTipsLabel').setVisible(!data)
    if (data) this.setRewards(data.smallInfo)
  }
  private setRewards(stage: CopyMissionTemplateInfo) {
    this.stage = stage
    this.cells.setData(stage.rewardItems)
    const row = this.getChildByName('longWenRewardPos')
    for (const icon of [...row.children]) icon.dispose()
    for (const icon of patternIcons(stage.special0)) row.addChild(icon)
    const half = stageNumber(stage.id) <= MIDDLE_STAGE ? '四' : '八'
    this.getChildByName('Label_22').setString(stage.special0 && `第${half}回解锁：`)
  }

  /** Enters the next stage. Stages cannot be skipped or repeated. */
  private fight() {
    if (!this.stage) return
    const { openId, isAtTop } = towerProgress()
    const { copyTester } = app
    const enter = () => {
      // The request always names the first stage, which has lower requirements, so check the right one here.
      const mayEnter = copyTester.canEnterCopy(COPYTYPE.COPY_LONG_WEN, { missionId: openId, show: true })
      if (mayEnter) copyTester.enterCopy(COPYTYPE.COPY_LONG_WEN, { show: true })
    }
    if (isAtTop) return say('已经到达最后一关!')
    if (this.stage.id === openId) return enter()
    const next = gameData.vipInfo.getCopyLongWenMissionStrByMissionId(openId)
    gameData.ask(`是否进入万象塔${next}？`, enter)
  }
  protected override vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_COPY_LONGWEN) this.fight()
  }
}
