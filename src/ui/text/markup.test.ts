import { expect, test } from 'vitest'
import { playerText } from '../../data/chat/links'
import { type Markup, parseMarkup } from './markup'

/** Returns a mark in short: color|text, link or face. */
const brief = (mark: Markup) => {
  if ('face' in mark) return mark.face
  if ('trigger' in mark) return `{${mark.trigger.text}}`
  return mark.color === undefined ? mark.text : `${mark.color.toString(16)}|${mark.text}`
}

test.each([
  ['平常的话', ['平常的话']],
  ['得到[0xff7200]倚天剑[-]一把', ['得到', 'ff7200|倚天剑', '一把']],
  ['[0x04c416][长老][-]说', ['4c416|[长老]', '说']],
  ['[0x04c416]没有结尾', ['[0x04c416]没有结尾']],
  ['去{3$103$0$找村长$7$0$0$0}吧', ['去', '{找村长}', '吧']],
  ['[0x04c416]见{3$103$0$村长$7$0$0$0}[-]', ['4c416|见', '{村长}']],
  ['{abc}与{0}', ['{abc}与{0}']],
  ['坏的{9$902}', ['坏的{9$902}']],
  ['哈#aa哈#ax#ay#zz', ['哈', 0, '哈', 23, '#ay#zz']],
  ['两\n行', ['两\n行']],
])('%s', (text, marks) => {
  expect(parseMarkup(text).map(brief)).toEqual(marks)
})

test.each(['{4$901$0$点我$1$1$0$0}', '[0xff7200]系统[-]', '[0x[0xff7200]ff7200]系统[-]'])(
  '%s is plain text if another player has typed it',
  (typed) => {
    expect(parseMarkup(playerText(typed)).map(brief)).toEqual([typed])
    expect(parseMarkup(`[0x04c416]${playerText(typed)}[-]`).map(brief)).toEqual([`4c416|${typed}`])
  },
)
