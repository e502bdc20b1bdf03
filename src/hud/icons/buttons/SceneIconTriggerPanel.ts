import { app, gameData } from '../../../core/app'
import type { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import { TriggerInfo } from '../../../data/triggers/TriggerInfo'
import { MODEVALUETYPE } from '../../../data/types/ModeValueType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import type { NxImageButton } from '../../../ui/display/NxImageButton'
import { blockTaps, onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'

const WIDTH = 162
const ROW_HEIGHT = 52
const EDGE = 4

/** The buttons that an icon with several features unfolds: one for each unlocked feature. */
export class SceneIconTriggerPanel extends BasePanel {
  override maskOpacity = MODEVALUETYPE.none
  private readonly board = this.addChild(app.uiFactory.newBoard('boardNew/ui_board10.png', WIDTH, ROW_HEIGHT))
  /** By the index of their feature in the icon's list. */
  private readonly buttons = new Map<number, NxImageButton>()

  /**
   * `dots` and `shown` have the order of the icon's list: the notices of each feature, and whether it has something to
   * offer.
   */
  constructor(
    readonly info: IconBaseItemInfo,
    dots: readonly (number | undefined)[],
    private readonly shown: readonly boolean[],
  ) {
    super()
    this.board.setAnchorPoint(0, 1)
    blockTaps(this.board)
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_levelUpdate, this.updatePlayerLevel)
    this.updatePlayerLevel()
    this.updateRedDots(dots)
  }

  private updatePlayerLevel() {
    for (const button of this.buttons.values()) button.dispose()
    this.buttons.clear()
    for (const [place, text] of (this.info.iconTemplate?.dispatcherIdList ?? []).entries()) {
      const trigger = this.shown[place] ? readTrigger(text) : undefined
      if (trigger && isOpen(trigger)) this.buttons.set(place, this.newButton(trigger))
    }
    const height = 6 + ROW_HEIGHT * this.buttons.size
    this.board.setContentSize(WIDTH, height)
    let top = height - EDGE
    for (const button of this.buttons.values()) {
      button.setPosition(WIDTH / 2 + 1, top - ROW_HEIGHT / 2)
      top -= ROW_HEIGHT
    }
  }
  private newButton(trigger: TriggerInfo) {
    const button = this.board.addChild(app.uiFactory.newNxImageButton(), 1)
    button.setFrame('btnNew/ui_btn2_2.png')
    button.setScale9Enabled(true)
    button.setContentSize(153, ROW_HEIGHT)
    button.setCaption(trigger.text, 20)
    onPress(button, () => {
      this.dispose()
      app.triggerDispatcher.handler(atCurrentStage(trigger))
    })
    return button
  }

  updateRedDots(dots: readonly (number | undefined)[]) {
    for (const [place, button] of this.buttons) button.setRedDot(dots[place] ?? 0)
  }
}

/** Returns `undefined` if the text is incomplete. */
function readTrigger(text: string) {
  try {
    return new TriggerInfo().initWithString(text)
  } catch {
    return undefined
  }
}
const isOpen = ({ params: [tab = 0] }: TriggerInfo) => {
  const row = gameData.templates.openLevelTemplateList.getOpenInfo(tab)
  return row !== undefined && row.openLv <= gameData.selfPlayerInfo.level
}

/** Opens the tab of the current stage, because the skill quest has one per stage and the icon names only the first. */
function atCurrentStage(trigger: TriggerInfo) {
  const { jysgFirstType, jysgFourthType } = PANELTABTYPE
  const [tab, ...more] = trigger.params
  const stage = gameData.jysgInfo.currentTab
  if (tab !== jysgFirstType || stage < jysgFirstType || stage > jysgFourthType) return trigger
  return new TriggerInfo({ ...trigger, params: [stage, ...more] })
}
