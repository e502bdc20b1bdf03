import { app, gameData } from '../../core/app'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { FIGURETYPE, PANEL_FIGURE } from '../../data/types/FigureType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { styleOf } from '../../gallery/styleOf'
import { NxNode } from '../../ui/display/NxNode'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { FigureView } from './FigureView'
import { newEffectFigure } from './newEffectFigure'

const { bottomRight, bottomLeft, topRight, topLeft } = DIRECTTYPE
const directions = [bottomRight, bottomLeft, topRight, topLeft]
const { style_Horse, style_Partner } = COMMONSTATICTYPE
const careers = { spear: 1, cannon: 2, bow: 3 }

/** Shows figures in rows over the whole screen, each with its shadow. */
class Stage extends NxNode {
  private count = 0

  constructor(
    private readonly columns: number,
    private readonly rows: number,
    private readonly size = 1,
  ) {
    super()
    this.setContentSize(gameData.screenWidth, gameData.screenHeight)
    const ground = this.addChild(app.uiFactory.newBoard('boardNew/ui_board10.png', this.width, this.height))
    ground.setAnchorPoint(0, 0)
  }

  /**
   * Places a figure at the next free position. It plays the actions in turn, or stops at a picture of the first one.
   */
  add(figure: FigureView | undefined, actions: readonly number[], picture?: number) {
    const column = this.count % this.columns
    const row = Math.floor(this.count++ / this.columns)
    const x = ((column + 0.5) * this.width) / this.columns
    const y = this.height - ((row + 0.8) * this.height) / this.rows
    if (!figure) return
    for (const [part, depth] of [
      [newEffectFigure(FIGURETYPE.SHADOW_CAREER1), 1],
      [figure, 2],
    ] as const) {
      part?.init(this, depth)
      part?.move(x, y)
      part?.setScale(this.size)
      part?.playAction()
    }
    if (picture === undefined) return perform(figure, actions)
    figure.setFiguresLoadedFirstFrame(true)
    figure.playAction(actions[0], picture)
    figure.stopNewAction()
  }
  skip(places: number) {
    this.count += places
  }
}

/** Repeated actions are played twice. */
function perform(figure: FigureView, actions: readonly number[]) {
  let turn = 0
  let rounds = 0
  const next = () => {
    figure.stopFramePlayback()
    rounds = 0
    figure.playAction(actions[turn++ % actions.length])
  }
  figure.setCallback(next)
  figure.setLoopCallback(() => {
    if (++rounds === 2) next()
  })
  next()
}

const dressed = (...options: Parameters<typeof styleOf>) =>
  new FigureView(styleOf(...options), undefined, { disposeInfo: true })

const moves = () => {
  const a = gameData.templates.actionTemplateList
  return [a.stand, a.walk, a.attack1, a.attack2, a.attack3, a.jump, a.swimWalk, a.die]
}
for (const [name, career] of Object.entries(careers)) {
  specimen('Figures', `${name}, every way`, () => {
    const stage = new Stage(8, 4)
    directions.forEach((direction, look) => {
      for (const action of moves()) stage.add(dressed(career, look, direction), [action])
    })
    return stage
  })
  specimen('Figures', `${name}, picture by picture`, () => {
    const stage = new Stage(16, 8, 0.7)
    for (const action of moves()) {
      for (const direction of [bottomRight, topRight]) {
        const { frameCount = 0, repeat = 1 } = styleOf(career, 0).getActionTemplateByType(action) ?? {}
        for (let i = 0; i < frameCount; i++) stage.add(dressed(career, 0, direction), [action], i * repeat)
        stage.skip(8 - frameCount)
      }
    }
    return stage
  })
}

specimen('Figures', 'mounts', () => {
  const stage = new Stage(14, 4, 0.8)
  const mounts = gameData.templates.fashionTemplateList.getList(style_Horse) ?? []
  directions.forEach((direction, i) => {
    const { stand, walk } = gameData.templates.actionTemplateList
    for (const { templateId } of mounts) {
      stage.add(dressed((i % 3) + 1, i, direction, templateId), [i % 2 ? stand : walk])
    }
  })
  return stage
})

/** Returns the figures that pass the test, without the parts of roles. */
function figuresThat(test: (figure: FigureTemplateInfo) => boolean) {
  const all = [...gameData.templates.figureTemplateList.records.values()]
  const seen = new Set<string>()
  return all.filter((figure) => {
    const isNew = figure.id < PANEL_FIGURE && !seen.has(figure.resName) && test(figure)
    if (isNew) seen.add(figure.resName)
    return isNew
  })
}
/** Excludes equipment, which can move as well. */
const isAlive = (figure: FigureTemplateInfo) =>
  !/^figure[145]/.test(figure.resName) &&
  figure.getActionIdByType(gameData.templates.actionTemplateList.monsterWalk) > 0

const CREATURES = 40
for (const page of [0, 1, 2, 3]) {
  specimen('Figures', `creatures ${page + 1}`, () => {
    const a = gameData.templates.actionTemplateList
    const stage = new Stage(10, 4, 0.75)
    for (const { id } of figuresThat(isAlive).slice(page * CREATURES, (page + 1) * CREATURES)) {
      const figure = newEffectFigure(id, { disposeOnEnd: false })
      const can = [a.monsterStand, a.monsterWalk, a.monsterAttack, a.monsterHurt, a.monsterDead, a.monsterJump]
      stage.add(
        figure,
        can.filter((action) => figure?.getInfo().getActionTemplateByType(action)),
      )
    }
    return stage
  })
}

const EFFECTS = 24
for (const page of [0, 1, 2, 3, 4]) {
  specimen('Figures', `effects ${page + 1}`, () => {
    const stage = new Stage(6, 4, 0.6)
    const effects = figuresThat(({ resName }) => resName.startsWith('effect'))
    for (const { id, actionRows } of effects.slice(page * EFFECTS, (page + 1) * EFFECTS)) {
      stage.add(
        newEffectFigure(id, { disposeOnEnd: false }),
        actionRows.map(([action = 0]) => action),
      )
    }
    return stage
  })
}

specimen('Figures', 'in windows', () => {
  becomePlayer()
  const stage = new Stage(1, 1)
  const place = (x: number, y: number) => {
    const node = stage.addChild(new NxNode(), 2)
    node.setPosition(x, y)
    return node
  }
  Object.values(careers).forEach((career, i) => {
    place(190 + i * 260, 490).addChild(new FigureEffectView(styleOf(career, i + 1)))
  })
  const { fashionTemplateList } = gameData.templates
  const shown = [style_Horse, style_Partner].map((slot) => fashionTemplateList.getList(slot)?.[1]?.figureId ?? 0)
  shown.forEach((figureId, i) => void newPanelFigure(figureId, place(920 + i * 240, 193)))
  return stage
})
