import { app, gameData } from '../../core/app'
import { MAPTYPE } from '../../data/types/MapType'
import { SCRIPTTYPE } from '../../data/types/ScriptType'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import { FighterNameLabel } from './FighterNameLabel'
import { SceneRefreshCdLabel } from './SceneRefreshCdLabel'

const SMALL_FONT_SIZE = 16
const BAR_LINE = 20
const COUNT_DOWN_LINE = 28
/** To the left of the name. */
const ANGER = { style: 200, iconGap: 15, numberGap: 40 }

/**
 * The name of a monster, with the anger for killing it. On the grave of a boss, also the time until the boss returns.
 */
export class MonsterNameLabel extends FighterNameLabel<SceneMonsterInfo> {
  private refreshLabel: SceneRefreshCdLabel | undefined
  private readonly angerIcon
  private readonly angerNumber

  constructor(info: SceneMonsterInfo) {
    super(info, info.isBoss() ? undefined : SMALL_FONT_SIZE)
    const anger = info.template?.addAngerValue ?? 0
    if (anger > 0) {
      this.angerIcon = this.addChild(app.uiFactory.newNxSprite())
      this.angerIcon.setFrame('sceneIconNew/ui_monsterFire.png')
      this.angerNumber = this.addChild(new ImageNumberLabel())
      this.angerNumber.setType(ANGER.style)
      this.angerNumber.setNumber(anger)
    }
    this.listen(gameData.bossInfo, gameData.eventTypes.worldBoss_statusUpdate, this.countDown)
    this.countDown()
  }

  /** Shows nothing before the server has sent the time, or when it is over. */
  private countDown() {
    const bossId = this.getDeadBossId()
    const seconds = bossId ? gameData.bossInfo.getBossRefreshDate(bossId) - gameData.serverTime.getServerTimeSec() : 0
    if (seconds <= 0) return
    this.refreshLabel ??= this.addChild(new SceneRefreshCdLabel())
    this.refreshLabel.start(seconds)
    this.arrange()
  }
  /** Returns 0 unless the monster is the grave of a boss. */
  private getDeadBossId() {
    if (!MAPTYPE.isBossMap(gameData.currentMapId)) return 0
    const [, bossId] = this.info.template?.getScript(SCRIPTTYPE.monster_is_dead_boss) ?? []
    return Number(bossId) || 0
  }

  protected override arrange() {
    let y = this.bloodBar?.visible ? BAR_LINE : 0
    this.refreshLabel?.setPositionY(y)
    if (this.refreshLabel) y += COUNT_DOWN_LINE
    this.nameText.setPositionY(y)
    const left = -this.nameText.width / 2
    this.angerIcon?.setPosition(left - ANGER.iconGap, y)
    this.angerNumber?.setPosition(left - ANGER.numberGap, y)
  }
}
