import { app, gameData } from '../core/app'
import type { FrameCallback } from '../core/FrameTicker'
import type { Point } from '../platform/engine/EngineNode'
import { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'
import { SideTab } from './SideTab'
import { SceneTeamView } from './tasks/SceneTeamView'

interface SideTabOptions {
  /** The captions of the first tab and of the team tab, which also counts the members. */
  captions: readonly [first: string, team: string]
  /** The horizontal centres of the tabs. */
  tabX: readonly [first: number, team: number]
  /** Creates the content of the first tab, which hangs down from the tabs. */
  newPage(): NxNode
  pageY: number
  foldX: number
  /** Number of steps by which the fold button comes out again after the panel has gone. */
  foldButtonSteps: number
}

const TAB_Y = 18
const TEAM_PLACE = { x: -2, y: -250 }
/** Frames that the panel needs to fold or unfold. */
const SLIDE_STEPS = 29
// Points per frame
const SLIDE_SPEED = 9
const FOLD_BUTTON_SPEED = 3
/** As large as a thumb, without covering the tabs. */
const FOLD_ZONE = { size: 50, x: 7, y: 25 }

/** A panel at the left edge of the map, with a tab of its own, a team tab, and a button that folds it away. */
export class SideTabPanel extends NxNode {
  private readonly content = this.addChild(new NxNode())
  private readonly firstTab = this.content.addChild(new SideTab())
  private readonly teamTab = this.content.addChild(new SideTab())
  private readonly applyMark = this.teamTab.addChild(app.uiFactory.newNxSprite())
  private readonly page: NxNode
  private teamView: SceneTeamView | undefined
  private readonly foldZone = this.addChild(new NxNode(), 2)
  private readonly foldIcon = this.foldZone.addChild(app.uiFactory.newNxSprite())
  private readonly base: Point = { x: 0, y: 0 }
  private isFolded = false
  /** Frames since the panel began to fold or unfold. */
  private steps = SLIDE_STEPS

  constructor(private readonly options: SideTabOptions) {
    super()
    const { captions, tabX, newPage, pageY } = options
    this.setAnchorPoint(0, 1)
    this.page = this.content.addChild(newPage())
    this.page.setPosition(0, pageY)
    this.firstTab.setCaption(captions[0])
    this.firstTab.setPosition(tabX[0], TAB_Y)
    this.teamTab.setPosition(tabX[1], TAB_Y)
    this.applyMark.setFrame('flagNew/ui_flagImg1.png')
    this.applyMark.setPosition(this.teamTab.width - 10, this.teamTab.height - 10)
    this.applyMark.setVisible(false)
    const { size } = FOLD_ZONE
    this.foldZone.setAnchorPoint(0.5, 0.5)
    this.foldZone.setContentSize(size, size)
    this.foldIcon.setFrame('sceneIconNew/ui_menuBtn3.png')
    this.foldIcon.setPosition(size / 2 - FOLD_ZONE.x, size / 2 - FOLD_ZONE.y + TAB_Y)
    this.place()

    onPress(this.firstTab, () => this.showTeam(false))
    onPress(this.teamTab, () => this.onTeamTab())
    onPress(this.foldZone, () => this.fold(!this.isFolded))
    this.showTeam(false)
    this.updateView()
    const { team_infoUpdate, team_applyIcon_update, common_closePopups, common_resetGame } = gameData.eventTypes
    this.listen(gameData.teamInfo, team_infoUpdate, this.updateView)
    this.listen(gameData.teamInfo, team_applyIcon_update, this.updateView)
    this.listen(app.eventBus, common_closePopups, this.updateView)
    this.listen(app.eventBus, common_resetGame, this.forget)
  }

  /** Sets the upper left corner of the unfolded panel. */
  setBasePosition({ x, y }: Point) {
    Object.assign(this.base, { x, y })
    this.place()
  }
  show() {
    this.setVisible(true)
  }
  hide() {
    this.setVisible(false)
  }

  /** Adds a part that is visible on both tabs and moves along when the panel folds. */
  hang(part: NxNode, { x, y }: Point) {
    this.content.addChild(part).setPosition(x, y)
  }

  /** Resets the panel for the next role. */
  private forget() {
    this.teamTab.setCaption(this.options.captions[1])
    this.applyMark.setVisible(false)
    this.showTeam(false)
    if (this.isFolded) this.fold(false)
  }

  // Tabs

  private onTeamTab() {
    if (this.teamView?.visible) app.eventBus.announce(gameData.eventTypes.common_showTeamPanel)
    else this.showTeam(true)
  }
  showTeam(isTeam: boolean) {
    if (isTeam) this.teamView ??= this.newTeamView()
    this.teamView?.setVisible(isTeam)
    this.page.setVisible(!isTeam)
    this.firstTab.setSelectState(!isTeam)
    this.teamTab.setSelectState(isTeam)
  }
  private newTeamView() {
    const view = this.content.addChild(new SceneTeamView())
    view.setPosition(TEAM_PLACE.x, TEAM_PLACE.y)
    return view
  }

  /** Only leaders are told of applications. For others the mark stays as it was. */
  private updateView() {
    const { teamInfo } = gameData
    const caption = this.options.captions[1]
    this.teamTab.setCaption(teamInfo.teamId > 0 ? `${caption}x${teamInfo.teamMembers.length}` : caption)
    if (teamInfo.selfIsLeader()) this.applyMark.setVisible(teamInfo.bHasApplyed)
  }

  // Folding

  /** Always starts from the end position, even if the panel is still moving. */
  private fold(isFolded: boolean) {
    this.isFolded = isFolded
    this.steps = 0
    this.content.setVisible(true)
    this.place()
    this.everyFrame(this.slide)
  }
  private readonly slide: FrameCallback = (_seconds, frames) => {
    const end = SLIDE_STEPS + this.options.foldButtonSteps
    this.steps = Math.min(end, this.steps + frames)
    this.place()
    if (this.steps < end) return
    app.ticker.removeFrameCallback(this.slide, this)
    // Otherwise it would be visible beside a phone's notch.
    this.content.setVisible(!this.isFolded)
  }
  private place() {
    const { base, isFolded, steps, options } = this
    const way = SLIDE_SPEED * Math.min(steps, SLIDE_STEPS)
    this.setPosition(base.x + (isFolded ? -way : way - SLIDE_SPEED * SLIDE_STEPS), base.y)
    const buttonShift = isFolded ? FOLD_BUTTON_SPEED * Math.max(0, steps - SLIDE_STEPS) : 0
    this.foldZone.setPosition(options.foldX + FOLD_ZONE.x + buttonShift, FOLD_ZONE.y)
    this.foldIcon.setScale(isFolded ? 1 : -1)
  }
}
