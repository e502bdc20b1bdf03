import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { CopyHorseSceneInfo } from '../../../data/copy/CopyHorseSceneInfo'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseFollowPanel } from '../BaseFollowPanel'
import { WarSportsCountDown } from '../WarSportsCountDown'
import type { copyHorseFollowView } from './CopyHorseFollowView.layout'

const STAGES = 5
/** Seconds of the fight. Any time beyond that is for preparation. */
const FIGHT_TIME = 360
const GAP = 2
const COUNT_DOWN_DEPTH = 11

/** The panel of the mount dungeon: the remaining supplies, and who attacks them. */
export class CopyHorseFollowView extends BaseFollowPanel<typeof copyHorseFollowView> {
  private readonly info = gameData.copyInfo.getCopyInfo(CopyHorseSceneInfo)
  private fightCountDown: WarSportsCountDown | undefined

  constructor(controller: ScenePanelController) {
    super(controller, 'copyHorseFollowView.ExportJson')
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('zuoqifu01')
  }
  protected override getCountDownData() {
    return 0
  }
  protected override initTimeComplate() {}
  /** Does not wait for drops, because there are none. */
  protected override copyFinishUpdate() {
    say('盗贼尽退，物资守住了！')
    this.initExitTips()
  }

  override prepare() {
    super.prepare()
    const { info, copySceneInfo } = this
    const { copy_horse_info, copy_waveUpdate, copy_remainTimeUpdate } = gameData.eventTypes
    this.updateInfo()
    if (info) this.listen(info, copy_horse_info, this.updateInfo)
    this.listen(copySceneInfo, copy_waveUpdate, this.updateInfo)
    this.listen(copySceneInfo, copy_remainTimeUpdate, this.countDownToFight)
  }
  protected override initData() {
    super.initData()
    app.copyMessageSender.sendAskHorsetInfo()
  }

  private updateInfo() {
    const { rest = 0, index = 0, kill = 0, total = 0, currentMonsterId = 0 } = this.info ?? {}
    const thief = gameData.templates.monsterTemplateList.records.get(currentMonsterId)
    const name = this.getChildByName('txtName')
    const kills = this.getChildByName('txtMonster')
    this.getChildByName('txtNum').setString(rest)
    this.getChildByName('txtJin').setString(`${index}/${STAGES}`)
    name.setString(`击杀${thief?.name ?? ''}`)
    kills.setPositionX(Math.max(this.getChildByName('txtNum').x, name.x + name.width + GAP))
    kills.setString(`${kill}/${total}`)
  }

  private countDownToFight() {
    const seconds = this.copySceneInfo.leftTime - FIGHT_TIME
    if (seconds <= 0 || this.fightCountDown) return
    // It stays when the panel slides away.
    const view = this.keep(new WarSportsCountDown(() => this.endCountDown(), seconds))
    app.layerManager.hudLayer.addChild(view, COUNT_DOWN_DEPTH)
    view.setPosition(gameData.screenWidth / 2, this.y + 76)
    this.fightCountDown = view
  }
  private endCountDown() {
    this.fightCountDown?.dispose()
    this.fightCountDown = undefined
  }
}
