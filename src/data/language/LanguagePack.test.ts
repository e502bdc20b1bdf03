import { expect, test, vi } from 'vitest'
import { format } from '../../core/formatText'
import { LanguagePack, type TextKey } from './LanguagePack'

const pack = new LanguagePack()

test.each([
  ['{0}分{1}秒', [3, 5], '3分5秒'],
  ['{0}，代替{0}', ['小白'], '小白，代替小白'],
  ['可消耗{1}绑元', ['', 20], '可消耗20绑元'],
  ['{0}时', [''], '时'],
  ['{0}{9$901$0$icon.png$1}', [100], '100{9$901$0$icon.png$1}'],
  // Placeholders inside a value are not filled in.
  ['{0}击杀了{1}', ['{1}', '阿飞'], '{1}击杀了阿飞'],
  ['{0}/{1}', [2], '2/{1}'],
])('fills %s with %j', (text, values, filled) => {
  expect(format(text, ...values)).toBe(filled)
  expect(format(text, values)).toBe(filled)
})

test('keeps placeholders if no values are given; logs an unknown key and returns ""', () => {
  const log = vi.spyOn(console, 'info').mockReturnValue()
  expect(pack.getText('boss.text14')).toBe('BOSS疲劳：{0}/{1}')
  expect(pack.getText('boss.text14', 2, 3)).toBe('BOSS疲劳：2/3')
  expect(pack.getText(undefined)).toBe('')
  expect(log).not.toHaveBeenCalled()
  const beyond: TextKey = `common.personEquipName${13}`
  expect(pack.getText(beyond, 1)).toBe('')
  expect(log).toHaveBeenCalledOnce()
})

test.each([
  [0, '零'],
  [7, '七'],
  [10, '一十'],
  ['12', '一十二'],
  [20, '二十'],
  [3.7, '三'],
  [100, '一百'],
  [105, '一百零五'],
  [110, '一百一十'],
  [999, '九百九十九'],
  [-1, ''],
  ['?', ''],
  [undefined, ''],
])('%s in Chinese is %s', (number, text) => expect(pack.getNumberCN(number)).toBe(text))
