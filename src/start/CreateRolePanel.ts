import { app, gameData } from '../core/app'
import { say } from '../core/say'
import { COLORTYPE } from '../data/types/ColorType'
import { MODEVALUETYPE } from '../data/types/ModeValueType'
import { platform } from '../platform/Platform'
import { LoadingBar } from '../ui/display/LoadingBar'
import type { NxSprite } from '../ui/display/NxSprite'
import { onPress } from '../ui/display/onPress'
import { InputLabelController } from '../ui/inputs/InputLabelController'
import { BasePanel } from '../ui/panels/BasePanel'
import { CareerFigure, portraitOf } from './CareerFigure'
import type { createRolePanel } from './CreateRolePanel.layout'
import { EndlessStrip } from './EndlessStrip'
import type { StartController } from './StartController'
import { showPictures } from './showPictures'

/** By career: position of the highlight behind the hero's head. */
const highlights = { 1: { x: 0, y: -7 }, 2: { x: -2, y: -4 }, 3: { x: 0, y: -3 } } as const
type Career = keyof typeof highlights
/** The player's choices at the time when the connection was lost. */
export interface UnfinishedRole {
  career: Career
  name: string
  /** The latest random name. */
  randomName: string
}

const NAME_AREA = { x: 20, y: 26, width: 190, height: 30 }
const SCENE_SPEED = 1.2
const CLOUD_SPEED = 0.5
/** Writing speed of the verses, in percent per tick. They are written one after the other. */
const WRITING_SPEED = 2
/** Percent of all three verses together. */
const WRITING_END = 300

const picture = (name: string) => `loginView/ui_${name}`
/** Pictures that scroll in the background. */
const SCENE = picture('loginBg_scrollBg.jpg')
const CLOUD = picture('loginBg_scrollCloud.png')
const widgetPictures = {
  moonBg: picture('loginBgMoon.png'),
  roleHead1: picture('createRoleHead1.png'),
  roleHead2: picture('createRoleHead2.png'),
  roleHead3: picture('createRoleHead3.png'),
  roleHeadSelectBg: picture('headSelectBg.png'),
  eaveBg: picture('loginBgEave.png'),
  leafBg: picture('loginBgLeaf.png'),
}
/** Loaded in advance, because otherwise the panel would appear piece by piece. */
export const createPictures = [SCENE, CLOUD, ...Object.values(widgetPictures), ...[1, 2, 3].map(portraitOf)]

/** Creates the account's first role on a server. The player chooses a career and a name. */
export class CreateRolePanel extends BasePanel<typeof createRolePanel> {
  override maskOpacity = MODEVALUETYPE.black
  private readonly controller: StartController
  private readonly nameInput = this.keep(
    new InputLabelController(this.getChildByName('nameLabelBg'), NAME_AREA, {
      maxLength: 15,
      color: COLORTYPE.white,
      placeHolder: app.languagePack.getText('start.loginTips2'),
    }),
  )
  private readonly scenes = [this.getChildByName('scrollBg1'), this.getChildByName('scrollBg2')] as const
  private readonly clouds = [app.uiFactory.newNxSprite(), app.uiFactory.newNxSprite()] as const
  private readonly verses = [new LoadingBar(), new LoadingBar()] as const
  private readonly figures = new Map<Career, CareerFigure>()
  private strips: readonly EndlessStrip[] = []
  private career: Career = 1
  private lastRandomName = ''
  private written = 0

  constructor(controller: StartController) {
    super('createRolePanel.ExportJson')
    this.controller = controller
    this.fitScreen()
    this.verses.forEach((verse, i) => {
      verse.setRotation(90)
      verse.setAnchorPoint(0, 1)
      verse.setPosition(1052 - 52 * i, 659 - 52 * i)
      this.getChildByName('panelRight').addChild(verse, 11)
    })
    this.listenToEvents()
    this.initRole()
    this.loadScenery()
  }

  /** Does not wait for missing pictures, because the screen would be black meanwhile. */
  override appear() {}

  /** Places the panel in the middle of the screen. On larger screens, its parts stay at the edges. */
  private fitScreen() {
    const { screenWidth, screenHeight, screenEdge } = gameData
    const [left, bottom] = [(this.width - screenWidth) / 2, (this.height - screenHeight) / 2]
    this.getChildByName('panelLeft').setPosition(left, bottom)
    this.getChildByName('panelMiddle').setPositionY(bottom)
    this.getChildByName('panelRight').setPosition(-left, bottom)
    for (const name of ['leafBg', 'backBtn'] as const) {
      const node = this.getChildByName(name)
      node.setPositionY(node.y - 2 * bottom)
    }
    const scale = Math.max((screenWidth + 2 * screenEdge) / this.width, screenHeight / this.height)
    for (const copy of [...this.scenes, ...this.clouds]) copy.setScale(scale)
    for (const scene of this.scenes) scene.setPositionY(bottom)
    for (const cloud of this.clouds) {
      cloud.setAnchorPoint(0, 0.5)
      cloud.setPositionY(120 + bottom)
      this.addChild(cloud, -1)
    }
  }

  private loadScenery() {
    const { scenes, clouds } = this
    for (const [name, file] of Object.entries(widgetPictures)) {
      this.getChildByName(name as keyof typeof widgetPictures).loadOutPic(file)
    }
    const scenery: [NxSprite, string][] = [
      ...scenes.map((copy): [NxSprite, string] => [copy, SCENE]),
      ...clouds.map((copy): [NxSprite, string] => [copy, CLOUD]),
    ]
    showPictures(scenery, () => {
      const left = (this.width - gameData.screenWidth) / 2 - gameData.screenEdge
      this.strips = [new EndlessStrip(scenes, SCENE_SPEED, left), new EndlessStrip(clouds, CLOUD_SPEED, left)]
      this.everyFrame(this.sceneryTick)
    })
  }
  private sceneryTick() {
    for (const strip of this.strips) strip.tick()
  }

  private listenToEvents() {
    const taps = {
      randomBtn: () => this.proposeName(),
      backBtn: () => {
        this.controller.showLoginView()
        this.controller.hideCreatePanel()
      },
      roleHead1: () => this.setCareer(1),
      roleHead2: () => this.setCareer(2),
      roleHead3: () => this.setCareer(3),
      enterBtn: () => this.create(),
    }
    for (const [name, tap] of Object.entries(taps)) onPress(this.getChildByName(name as keyof typeof taps), tap)
    // The next login closes this panel and opens a new one.
    this.listen(app.eventBus, gameData.eventTypes.global_socketClosed, () => {
      const { career, lastRandomName: randomName } = this
      this.controller.unfinishedRole = { career, name: this.nameInput.getString(), randomName }
    })
  }

  // Career

  private initRole() {
    const { unfinishedRole: before } = this.controller
    this.career = before?.career ?? ((1 + Math.floor(platform.random() * 3)) as Career)
    this.proposeName(before?.randomName)
    if (before) this.nameInput.setString(before.name)
    this.showCareer()
  }
  /** Keeps a name that the player has typed. */
  private setCareer(career: Career) {
    if (career === this.career) return
    this.career = career
    if (this.nameInput.getString() === this.lastRandomName) this.proposeName()
    this.showCareer()
  }

  private showCareer() {
    const { career } = this
    const highlight = highlights[career]
    const head = this.getChildByName(`roleHead${career}`)
    this.getChildByName('roleHeadSelectBg').setPosition(head.x + highlight.x, head.y + highlight.y)
    this.getChildByName('roleNameImg').loadOutPic(picture(`createRoleName${career}.png`))
    for (const [ownCareer, figure] of this.figures) figure.setVisible(ownCareer === career)
    if (!this.figures.has(career)) {
      const { x, y } = this.getChildByName('roleImg')
      const bottom = this.getChildByName('panelMiddle').y
      this.figures.set(career, new CareerFigure(this, career, { x, y: y + bottom }))
    }
    this.verses.forEach((verse, i) => {
      verse.loadOutPic(picture(`createTips${career}_${i + 1}.png`))
    })
    this.written = 0
    this.writeVerses()
    this.everyFrame(this.writingTick)
  }

  private writingTick() {
    this.written += WRITING_SPEED * app.ticker.stepsPerTick
    this.writeVerses()
    if (this.written >= WRITING_END) app.ticker.removeFrameCallback(this.writingTick, this)
  }
  /** The second verse starts when the first one is complete. */
  private writeVerses() {
    this.verses.forEach((verse, i) => {
      verse.setPercent(this.written - 100 * i)
    })
  }

  // Name

  private proposeName(name = gameData.randomNames.getName(this.career)) {
    this.lastRandomName = name
    this.nameInput.propose(name)
  }

  private create() {
    const name = this.nameInput.getString()
    if (name === gameData.gameConfig.debugWords.statistics) return say(app.scene.getStatStr())
    const fault = gameData.wordFilter.getNameFault(name)
    if (fault) return say(app.languagePack.getText(fault), COLORTYPE.red)
    app.statusOverlays.showLoginWaiting('createRole')
    app.commonMessageSender.sendCreateRole(gameData.loginInfo.serverId, name, this.career)
  }
}
