import { app, gameData } from '../../core/app'
import type { ParticleEffect } from '../../data/effects/ParticleEffectList'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { specimen } from '../../gallery/gallery'
import { styleOf } from '../../gallery/styleOf'
import type { Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import { playParticle } from '../behaviours/skillEffects'
import { FigureView } from '../figures/FigureView'
import { newEffectFigure } from '../figures/newEffectFigure'
import { scriptedEffects } from './scriptedEffects'

const HEAD = 55
const BANDIT = 10_104
const PAUSE = 30
const LAND = 'res/imgs/map/arena'
/** Positions of the targets, counted from the attacker. */
const around: Point[] = [
  { x: 300, y: 60 },
  { x: -300, y: 60 },
  { x: 200, y: -180 },
  { x: -200, y: -180 },
]

/** A fighter who attacks others in turn, like on the map of the game. */
class Duel extends NxNode {
  private readonly place = { x: gameData.viewWidth / 2, y: gameData.viewHeight / 2 + 60 }
  private readonly style
  private readonly fighter
  private readonly particle: ParticleEffect | undefined
  private wait = 0
  private turn = 0

  constructor(
    private readonly effectId: number,
    career: number,
  ) {
    super()
    const { figureLayer } = app.layerManager
    app.layerManager.setScenePos({ x: 0, y: gameData.viewHeight })
    this.layGround()
    this.style = styleOf(career, 1)
    this.fighter = this.keep(new FigureView(this.style, figureLayer, { invertY: true, depth: 2, disposeInfo: true }))
    this.fighter.move(this.place.x, this.place.y)
    this.fighter.setCallback(() => this.fighter.playAction())
    for (const { x, y } of around) {
      const other = this.keep(newEffectFigure(BANDIT, { invertY: true, disposeOnEnd: false }))
      other?.init(figureLayer)
      other?.move(this.place.x + x, this.place.y + y)
      other?.playAction()
    }
    this.particle = gameData.sceneEffectCache.getParticle(effectId)
    this.keep({ dispose: () => gameData.sceneEffectCache.clearAll() })
    this.everyFrame(this.strike)
  }

  private layGround() {
    const { TILE_SIZE, viewWidth, viewHeight } = gameData
    for (let column = 0; column * TILE_SIZE < viewWidth; column++) {
      for (let row = 0; row * TILE_SIZE < viewHeight; row++) {
        const tile = this.keep(app.uiFactory.newNxSprite())
        tile.loadPicture(`${LAND}/${row + 1}_${column + 1}.jpg`)
        tile.setAnchorPoint(0, 1)
        tile.setPosition(column * TILE_SIZE, -row * TILE_SIZE)
        app.layerManager.mapLayer.addChild(tile)
      }
    }
  }

  private strike(_seconds: number, frames: number) {
    this.wait -= frames
    const aim = around[this.turn % around.length]
    const info = scriptedEffects[this.effectId]
    const { particle, place, style } = this
    if (this.wait > 0 || !aim || !info || !particle) return
    this.turn++
    this.wait = info.duration * app.ticker.framesPerSecond + PAUSE
    const from = { x: place.x, y: place.y - HEAD }
    const to = { x: place.x + aim.x, y: place.y + aim.y }
    style.setFaceDirection(DIRECTTYPE.getDirection(place, to))
    this.fighter.playAction(gameData.templates.actionTemplateList.skillAttack1)
    particle.setBottomContainer(app.layerManager.effectBottomContainer)
    particle.setFaceDirection(style.getDirection())
    playParticle(particle, { at: from, from, to, degrees: DIRECTTYPE.getAngleDegrees(place, to) })
  }
}

for (const id of Object.keys(scriptedEffects)) {
  const career = Number(id) < 4000 ? Math.floor(Number(id) / 1000) : 1
  specimen('Scripted effects', id, () => new Duel(Number(id), career))
}
