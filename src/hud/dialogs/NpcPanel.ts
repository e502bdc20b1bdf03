import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import type { NpcTemplateInfo } from '../../data/tables/NpcTemplateInfo'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TASKTYPE } from '../../data/types/TaskType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { lineHeight } from '../../platform/engine/textMetrics'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { glowAround } from '../../ui/effects/glowAround'
import { newScreenBoard } from '../../ui/panels/LayerManager'
import { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import { scrollIfTall } from '../../ui/scroll/scrollIfTall'
import type { npcPanel } from './NpcPanel.layout'
import { TaskAwardRow } from './TaskAwardRow'

const SPEECH_FONT_SIZE = 26
/** Points between the speech and what lies to its right. */
const GAP = 23
/** Seconds on the screen after which a task continues by itself, unless it leads into a dungeon. */
const READING_TIME = 10
/**
 * Milliseconds. The panel stays open so long for a following talk, so that nothing else flashes up between two talks.
 */
const PAUSE = 300

const opensDungeon = (task: TaskTemplateInfo) =>
  task.getNotFinishTrigger().some(({ eventType }) => eventType === TRIGGEREVENTTYPE.enterCopy)

/**
 * The dialog with a character of the map. A tap anywhere continues. Its owner adds it to the top layer at (0, 0) and
 * says whom the player talks to. It asks the panel controller to close it, and is reused.
 */
export class NpcPanel extends NxNode {
  private readonly strip = this.addChild(newScreenBoard('plate/talk.png'))
  private readonly board = this.addChild(new NxNode<typeof npcPanel>('npcPanel.ExportJson'))
  private readonly button = this.board.getChildByName('btnDo')
  private readonly counter = this.keep(
    new SecondCounter(
      (left) => this.countDown(left),
      () => !app.statusOverlays.isLoading,
    ),
  )
  /** Contains everything that belongs to the current talk. */
  private talk = this.board.addChild(new NxNode())
  private answer: (() => void) | undefined
  private cancelPause = () => {}

  constructor() {
    super()
    const { board, strip, button } = this
    const mask = this.addChild(newScreenBoard('boardNew/ui_alphaBoard.png'), -1)
    strip.setContentSize(strip.width, board.height)
    board.setPositionX(Math.round((gameData.screenWidth - board.width) / 2))
    onPress(mask, this.confirm)
    onPress(button, this.confirm)
    this.listen(app.eventBus, gameData.eventTypes.guide_npcPanelClick, () => {
      if (this.getParent()) this.confirm()
    })
  }

  /** Shows a task that the character offers or takes back. −1 = only a few words. */
  setTask(npcId: number, taskId: number) {
    const { templates, taskInfo, guideDelayInfo, selfPlayerInfo } = gameData
    const npc = templates.npcTemplateList.getNpc(npcId)
    const task = templates.taskTemplateList.getTask(taskId)
    const isDone = taskInfo.getTask(taskId) !== undefined
    this.clear()
    this.showSpeaker(npc)
    const words = isDone ? task?.getFinishTalk() : task?.getAcceptTalk()
    const speechEnd = Math.min(this.button.x - this.button.width / 2, task ? this.showAwards(task) : Infinity) - GAP
    this.say(words || npc?.getRandomChat().replaceAll('{0}', selfPlayerInfo.roleName) || '……', speechEnd)
    this.button.setCaption(
      app.languagePack.getText(!task ? 'NpcPanel.text3' : isDone ? 'NpcPanel.text2' : 'NpcPanel.text1'),
    )
    if (task) this.offer(task, isDone)
    else this.answer = this.close
    guideDelayInfo.handlerPanelGuide(PANELTABTYPE.npcPanel)
  }

  private showSpeaker(npc: NpcTemplateInfo | undefined) {
    const head = this.board.getChildByName('head')
    const face = npc?.getFacePicture()
    head.setVisible(face !== undefined)
    if (face) head.loadOutPic(face)
    this.board.getChildByName('nameLabel').setString(npc?.name ?? '')
  }

  private say(words: string, end: number) {
    const place = this.board.getChildByName('speech')
    const text = app.uiFactory.newRichLabel(end - place.x, words, COLORTYPE.white, SPEECH_FONT_SIZE, false)
    text.setNodeContentSize()
    const view = this.talk.addChild(scrollIfTall(text, place.height, lineHeight(SPEECH_FONT_SIZE)))
    view.setPosition(place.x, place.y + place.height - view.height)
    // A scrolling list does not pass on the taps on its content.
    if (view !== text) onPress(text, this.confirm, inList)
  }

  private offer(task: TaskTemplateInfo, isDone: boolean) {
    const { selfDataMessageSender: sender } = app
    this.answer = () => {
      this.cancelPause = after(PAUSE, this.close)
      if (isDone) return sender.sendSubmitTask(task.id)
      // The list selects this task and scrolls to it.
      if (task.type !== TASKTYPE.MAINTASK) gameData.lastTaskClickGroupId = task.groupId
      sender.sendAcceptTask(task.id)
    }
    if (task.type === TASKTYPE.MAINTASK) this.pointAtButton()
    // Wait instead of leading players into a dungeon who have not read this.
    if (!isDone && opensDungeon(task)) return
    this.counter.start(READING_TIME)
  }
  private countDown(left: number) {
    this.board.getChildByName('timeLabel').setString(app.languagePack.getText('NpcPanel.text4', left))
    if (!left) this.confirm()
  }

  /**
   * Shows the awards at the right end of their area, with half of the sixth if there are more. Returns the x where they
   * begin.
   */
  private showAwards(task: TaskTemplateInfo) {
    const row = new TaskAwardRow(task)
    const { x, y, width, height } = this.board.getChildByName('awards')
    const list = this.talk.addChild(new ScrollContainer())
    list.initUI('horizontal', { width: Math.min(width, row.width), height })
    list.setInnerSize(row)
    list.addContent(row)
    list.setPosition(x + width - list.width, y)
    onPress(row, this.confirm, inList)
    return list.x
  }

  /** Points new players at the button. */
  private pointAtButton() {
    const { level } = gameData.selfPlayerInfo
    const { x, y, width } = this.button
    const place = { container: this.talk, position: { x, y } }
    if (level <= LEVELTYPE.npcPanelGuideBtnLevel) glowAround(FIGURETYPE.BTN_MID_EFFECT, this.button, place)
    if (level <= LEVELTYPE.npcPanelGuideArrowLevel) {
      const arrow = app.effectFactory.attachEffect(FIGURETYPE.GUIDE_ARROW, { ...place, disposeOnEnd: false })
      arrow?.setPositionX(x - width / 2)
    }
  }

  /** Whether the player still has to answer. */
  get awaitsAnswer() {
    return this.answer !== undefined
  }
  /** Answers only once, because a second tap would keep the panel from closing. */
  private readonly confirm = () => {
    const { answer } = this
    if (!answer) return
    this.rest()
    answer()
  }
  private readonly close = () => app.sceneModule?.panelController?.hideNpcPanel()

  /** Removes the panel from the screen and stops its timers. */
  hide() {
    this.clear()
    this.removeFromParent()
  }
  /** Stops the countdown and drops the answer. */
  private rest() {
    this.cancelPause()
    this.counter.dispose()
    this.board.getChildByName('timeLabel').setString('')
    this.answer = undefined
  }
  private clear() {
    this.rest()
    this.talk.dispose()
    this.talk = this.board.addChild(new NxNode())
  }
}
