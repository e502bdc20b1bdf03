import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { NumberCountUpUtils } from '../number/NumberCountUpUtils'

interface Logo {
  title: string
  /** Scale of title, background and, by default, number. */
  scale: number
  dotScale: number
  numberGap: number
}
const defaults: Logo = { title: 'boardNew/ui_battlePower0.png', scale: 1, dotScale: 1, numberGap: 18 }
const logos: Readonly<Record<number, Logo>> = {
  2: { ...defaults, scale: 0.84, dotScale: 0.84, numberGap: 16 },
  3: { ...defaults, title: 'boardNew/ui_battlePower2.png', dotScale: 0.62, numberGap: 10 },
}
/** Distance of the middle below the origin. */
const MIDDLE = 20

interface BattlePowerLook {
  /** 1 = normal, 2 = smaller, 3 = plain. */
  logo: 1 | 2 | 3
  /** Style of the digits. */
  numberStyle?: number
  color?: number
  scale?: number
}

/** A battle power with its title. The number counts up when it grows. */
export class BattlePowerView extends NxNode {
  private readonly background
  private readonly title = this.addChild(app.uiFactory.newNxSprite())
  private readonly dot = this.addChild(app.uiFactory.newNxSprite())
  private readonly number = this.addChild(new ImageNumberLabel())
  private value: number | undefined
  private counter: NumberCountUpUtils | undefined

  constructor(showBack = true) {
    super()
    this.background = showBack ? this.addChild(app.uiFactory.newNxSprite(), -1) : undefined
    this.background?.setFrame('boardNew/ui_battlePowerBack.png')
    this.dot.setFrame('boardNew/ui_battlePower1.png')
    for (const part of this.children) part.setAnchorPoint(0, 0.5)
    this.setType({ logo: 1 })
  }

  setType({ logo, numberStyle = 7, color, scale = 1 }: BattlePowerLook) {
    const { title, scale: ownScale, dotScale, numberGap } = logos[logo] ?? defaults
    this.title.setFrame(title)
    this.title.setScale(ownScale)
    this.background?.setScale(ownScale)
    this.dot.setScale(dotScale)
    this.number.setType(numberStyle, color, ownScale * scale)
    const end = this.title.width * ownScale
    const y = -MIDDLE * ownScale
    this.background?.setPosition(0, y)
    this.title.setPosition(0, y)
    this.dot.setPosition(end, y)
    this.number.setPosition(end + numberGap, y)
  }

  /** Rounds the value up. */
  setNum(value: number, animate = true) {
    const whole = Math.ceil(value)
    if (whole === this.value) return
    this.value = whole
    if (this.counter) this.counter.setValue(whole, animate)
    else this.counter = this.keep(new NumberCountUpUtils(this.number, whole))
  }

  /** Width without the node's own scale. */
  getWidth() {
    return this.title.width + this.dot.width + this.number.getTotalWidth()
  }
}
