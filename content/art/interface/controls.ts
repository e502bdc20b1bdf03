import { around, brush, cos, d, down, each, move, sin, times, turned } from '../picture'
import { type Drawn, drawn } from './drawn'
import { ball, type Draw, gleam, gold, iron, part, shaded, silk } from './goods/kit'
import { disc, round } from './parts'

const GILT = down('#fff6cc', '#f6cf62', '#d9953a')
const dark = (size: number, draw: Draw) =>
  round(size, disc(size, around('#7a5042', '#4a2f28')) + move(0, 0, draw(), size / 92))

const TEETH = 8
/** The corners of a tooth. The next tooth is 4 steps further. */
const corners = [
  [34, 0],
  [34, 1],
  [25, 1.45],
  [25, 3.55],
] as const
const wheel = `M${times(TEETH, (tooth) =>
  each(corners, ([reach, step]) => {
    const angle = (90 * (4 * tooth + step)) / TEETH
    return d`${reach * cos(angle)} ${reach * sin(angle)} `
  }),
)}z`
const cog = () =>
  part(wheel, gold, 3) +
  shaded('M23-22L33 3L22 24L0 33L-10 24Q16 18 23-22z', gold, 0.25) +
  ball(0, 0, 13, iron, 2.6) +
  ball(0, 0, 5.5, silk('#5a3428'), 2) +
  gleam('M-19-6Q-16-16-7-20', 3.4)

const curved = (paint: string) =>
  part('M-33 5Q-34-27-4-31V-40L18-24L-4-9V-18Q-19-16-19 5z', silk(paint), 3.4) + gleam('M-27-3Q-25-20-9-25', 3)
/** The sign for an exchange. */
export const change = () => curved('#f2bd3a') + turned(180, curved('#5fb094'))

const hook = 'M-14-13Q-14-29 1-29Q17-28 16-13Q15-4 6 1Q0 5 0 13'
const question = () =>
  brush(`${hook}M0 28v.1`, '#3a1a12', 19) +
  brush(hook, GILT, 10) +
  ball(0, 28, 5.5, gold, 0) +
  gleam('M-12-17Q-10-25-1-26', 2.6)

/** Signs on dark discs, without ".png". */
export const controls: Drawn[] = drawn(dark, {
  'sceneIconNew/ui_settingIcon': [44, cog],
  'sceneIconNew/ui_assistSkillChangeIcon': [28, () => move(0, 0, change(), 0.9)],
  'iconNew/ui_iconImg2': [36, question],
})
