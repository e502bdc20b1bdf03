import { app, gameData } from '../../core/app'
import { formatDot, getDotValue } from '../../core/utils/numberTexts'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import type { NxImageView } from '../display/NxImageView'
import type { NxLabel } from '../display/NxLabel'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'

/** The balances to show. `all` = ingots, bound ingots and copper; `ingots` = both kinds of ingots. */
export const Purse = { all: 0, ingots: 1, chivalry: 2 } as const
const { yb, bindYb, tongBi, xyValue } = MONEYTYPE
const kinds: readonly (readonly number[])[] = [[yb, bindYb, tongBi], [yb, bindYb], [xyValue]]

const defaults = { board: 'boardNew/ui_board2.png', iconScale: 1, fontSize: 22 }
const onDark = { board: 'boardNew/ui_grayBoard.png', iconScale: 0.7, fontSize: 18 }
/** Positions and sizes within a slot. `step` is the distance between slots. */
const looks = {
  narrow: { ...defaults, width: 127, height: 32, frameX: 100, iconX: 43, textX: 68, step: 162 },
  wide: { ...defaults, width: 149, height: 30, frameX: 106, iconX: 41, textX: 74, step: 187 },
  small: { ...onDark, width: 88, height: 22, frameX: 56, iconX: 12, textX: 28, step: 100 },
}
/** Gap between a number and the end of its frame. */
const MARGIN = 2

const MILLION = 1_000_000

interface Slot {
  frame: NxImageView
  icon: NxSprite
  label: NxLabel
}

/** The player's balances in a row that starts at the origin. */
export class MoneyView extends NxNode {
  private kind = -1
  private readonly look
  private readonly slots: Slot[] = []

  /** `kind` is one of `Purse`. */
  constructor(kind: number = Purse.all, look: keyof typeof looks = 'narrow') {
    super()
    this.look = looks[look]
    this.setType(kind)
    this.listen(gameData.selfPlayerInfo.moneyInfo, gameData.eventTypes.playerInfo_moneyUpdate, this.refreshValues)
  }

  setType(kind: number) {
    const types = kinds[kind]
    if (kind === this.kind || !types) return
    this.kind = kind
    types.forEach((type, i) => {
      this.slots[i] ??= this.newSlot(i)
      this.slots[i].icon.setFrame(app.resourcePaths.getMoneyIconPath(type) ?? '')
    })
    for (const [i, { frame, icon, label }] of this.slots.entries()) {
      for (const part of [frame, icon, label]) part.setVisible(i < types.length)
    }
    this.refreshValues()
  }

  private newSlot(index: number): Slot {
    const { board, width, height, frameX, iconX, textX, step, iconScale, fontSize } = this.look
    const frame = this.addChild(app.uiFactory.newBoard(board, width, height))
    const icon = this.addChild(app.uiFactory.newNxSprite())
    const label = this.addChild(app.uiFactory.newNxLabel(fontSize))
    frame.setPosition(frameX + index * step, 0)
    icon.setPosition(iconX + index * step, 0)
    icon.setScale(iconScale)
    label.setPosition(textX + index * step, 0)
    label.setAnchorPoint(0, 0.5)
    label.setColor(COLORTYPE.white)
    return { frame, icon, label }
  }

  private refreshValues() {
    const { moneyInfo } = gameData.selfPlayerInfo
    const { width, frameX, textX } = this.look
    for (const [i, type] of (kinds[this.kind] ?? []).entries()) {
      const balance = moneyInfo.getMoney(type)
      const label = this.slots[i]?.label
      label?.setString(type === yb || type === bindYb ? getShowNum(balance) : getDotValue(balance, 1))
      label?.fitWidth(frameX + width / 2 - textX - MARGIN)
    }
  }
}

/** Values below a million are shown exactly. */
const getShowNum = (value: number) => (value < MILLION ? value : `${formatDot(value / 10_000, 1)}万`)
