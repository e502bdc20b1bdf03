import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { PromptPanel } from '../../hud/prompts/PromptPanel'
import { onQuietPress } from '../../ui/display/onPress'
import type { activityJoinPanel } from './ActivityJoinPanel.layout'
import { goToNpc, joinActivity } from './joinActivity'

const CELL_CENTER = 43
const { WAR_JIANGE, WAR_SPORT, CLUB_ZHENGBA, HUSONG2 } = TIMINGACTIVITYTPYE

/**
 * Invites the player to an activity that has begun, once per activity. In a dungeon, the invitation waits. Its buttons
 * are silent.
 */
export class ActivityJoinPanel extends PromptPanel<typeof activityJoinPanel> {
  private readonly icon = this.getChildByName('cell').addChild(app.uiFactory.newNxSprite())
  private type = 0

  constructor() {
    super('ActivityJoinPanel.ExportJson')
    this.icon.setPosition(CELL_CENTER, CELL_CENTER)
    onQuietPress(this.getChildByName('closeBtn'), () => this.answer())
    onQuietPress(this.getChildByName('joinBtn'), () => this.answer(join))
    const { activityIconInfo, eventTypes } = gameData
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconUpdate, this.closeIfOver)
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconRemove, this.closeIfOver)
  }

  /** The newest activity replaces an earlier one, which can come back later. */
  setData({ type }: { type: number }) {
    this.type = type
    this.getChildByName('txtName').setString(gameData.templates.activityTimeTemplateList.getInfo(type)?.name ?? '')
    this.icon.loadOutPic(`activityIcon/${type}.png`)
  }
  override get isWelcome() {
    return gameData.copyInfo.copyId <= 0
  }
  private closeIfOver() {
    if (!gameData.activityIconInfo.isOpen(this.type)) this.dispose()
  }

  private answer(act?: (type: number) => void) {
    gameData.activityIconInfo.setHasClick(this.type)
    act?.(this.type)
    this.dispose()
  }
}

function join(type: number) {
  const enter = (copyId: number) => app.copyTester.enterCopy(copyId, { show: true })
  if (joinActivity(type)) return
  if (type === WAR_JIANGE) enter(COPYTYPE.WARJIANGE_ID)
  else if (type === WAR_SPORT) enter(COPYTYPE.WARSPORTS_ID)
  else if (type === HUSONG2) goToNpc(gameData.templates.npcTemplateList.ESCORT_NPC_ID)
  else if (type === CLUB_ZHENGBA) {
    app.moduleManager.openModule(MODULETYPE.club, [PANELTABTYPE.clubZhengba, PANELTABTYPE.clubActivity])
  }
}
