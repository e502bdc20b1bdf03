import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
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
import { CountDownTimer, TimeFormat } from '../../ui/time/CountDownTimer'
import type { npcPanel } from './NpcPanel.layout'
import { TaskAwardRow } from './TaskAwardRow'

const SPEECH_FONT_SIZE = 26
/** Between the speech and what lies to its right. */
const GAP = 23
/** Seconds after which a task goes on by itself, unless that leads into a dungeon. */
const READING_TIME = 10
/** Milliseconds in which what follows may be said, so that nothing else flashes up between two talks. */
const PAUSE = 300

const leadsIntoDungeon = (task: TaskTemplateInfo) =>
  task.getNotFinishTrigger().some(({ eventType }) => eventType === TRIGGEREVENTTYPE.enterCopy)

/**
 * The dialog with a character of the map; a tap anywhere goes on. Whoever opens it hangs it into the top layer, at
 * (0, 0), and says whom the player talks to. It asks the panel controller to close it, and is used again.
 */
export class NpcPanel extends NxNode {
  private readonly strip = this.addChild(newScreenBoard('plate/talk.png'))
  private readonly board = this.addChild(new NxNode<typeof npcPanel>('npcPanel.ExportJson'))
  private readonly button = this.board.getChildByName('btnDo')
  private readonly timer = this.keep(new CountDownTimer())
  /** Holds what is only there for the present talk. */
  private talk = this.board.addChild(new NxNode())
  private answer: (() => void) | undefined
  private cancelPause = () => {}

  constructor() {
    super()
    const { board, strip, button } = this
    const mask = this.addChild(newScreenBoard('boardNew/ui_alphaBoard.png'), -1)
    strip.setContentSize(strip.width, board.height)
    board.setPositionX(Math.round((gameData.screenWidth - board.width) / 2))
    onPress(mask, this.goOn)
    onPress(button, this.goOn)
    this.listen(app.eventBus, gameData.eventTypes.guide_npcPanelClick, () => {
      if (this.getParent()) this.goOn()
    })
  }

  /** A task that the character offers or takes back; −1 for a few words only. */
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
    // A list keeps the taps on it.
    if (view !== text) onPress(text, this.goOn, inList)
  }

  private offer(task: TaskTemplateInfo, isDone: boolean) {
    const { selfDataMessageSender: sender } = app
    this.answer = () => {
      this.cancelPause = after(PAUSE, this.close)
      if (isDone) sender.sendSubmitTask(task.id)
      else sender.sendAcceptTask(task.id)
    }
    if (task.type === TASKTYPE.MAINTASK) this.pointAtButton()
    // Whoever does not read it had better stay here.
    if (!isDone && leadsIntoDungeon(task)) return
    this.timer.setLabel(this.board.getChildByName('timeLabel'), TimeFormat.seconds, 0, 'NpcPanel.text4')
    this.timer.start(READING_TIME, undefined, this.goOn)
  }

  /** At the right end of their room, which shows half of the sixth if there are more. Answers where they begin. */
  private showAwards(task: TaskTemplateInfo) {
    const row = new TaskAwardRow(task)
    const { x, y, width, height } = this.board.getChildByName('awards')
    const list = this.talk.addChild(new ScrollContainer())
    list.initUI('horizontal', { width: Math.min(width, row.width), height })
    list.setInnerSize(row)
    list.addContent(row)
    list.setPosition(x + width - list.width, y)
    onPress(row, this.goOn, inList)
    return list.x
  }

  /** For those who are new here. */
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

  /** The player has not gone on yet. */
  get awaitsAnswer() {
    return this.answer !== undefined
  }
  /** Once: a second tap would keep it from closing. */
  private readonly goOn = () => {
    const { answer } = this
    if (!answer) return
    this.rest()
    answer()
  }
  private readonly close = () => app.sceneModule?.panelController?.hideNpcPanel()

  /** Leaves the screen, and does nothing more by itself. */
  hide() {
    this.clear()
    this.removeFromParent()
  }
  /** Nothing is left to answer. */
  private rest() {
    this.cancelPause()
    this.timer.dispose()
    this.board.getChildByName('timeLabel').setString('')
    this.answer = undefined
  }
  private clear() {
    this.rest()
    this.talk.dispose()
    this.talk = this.board.addChild(new NxNode())
  }
}
