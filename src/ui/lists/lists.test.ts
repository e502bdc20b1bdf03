import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxLabel } from '../display/NxLabel'
import { NxSprite } from '../display/NxSprite'
import { NxTileList } from '../scroll/NxTileList'
import { legibleColor } from '../text/legibleColor'
import { LimitListItem } from './LimitListItem'
import { LimitPanel } from './LimitPanel'
import { MultipleListView } from './MultipleListView'
import { PropertyItem } from './PropertyItem'
import { PropertyItemView } from './PropertyItemView'
import { PropertyListView } from './PropertyListView'
import { RowList } from './RowList'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

test('a filter reports the choices on both sides, unless it is closed', () => {
  const onConfirm = vi.fn()
  const open = () => {
    const left = { title: '品阶', texts: ['全部', '一阶', '二阶'], index: 7 }
    const right = { title: '品质', texts: ['全部', '蓝色', '紫色'] }
    const panel = new LimitPanel({ title: '筛选装备', left, right, onConfirm })
    app.layerManager.addPanel(panel)
    client.tick()
    return panel
  }
  open()
  const marks = () => client.nodes.filter(({ name }) => name === 'selectIcon').length
  expect(marks()).toBe(1)
  client.tapText('紫色', '蓝色', '蓝色')
  expect(marks()).toBe(1)
  client.tapText('确 定')
  expect(onConfirm.mock.calls).toEqual([[7, 1]])
  const panel = open()
  client.tapText('二阶')
  client.tap(panel.getChildByName('closeBtn'))
  expect([onConfirm.mock.calls.length, client.texts]).toEqual([1, []])
})

test('rows are stacked, and the chosen one is marked even if it is created later', () => {
  const list = client.show(new NxTileList())
  list.initUI({ width: 213, height: 100 })
  list.setRowSpacing(6)
  const names = ['甲', '乙', '丙', '丁', '戊', '己']
  const tapped: string[] = []
  const rows = new RowList(
    list,
    (name: string) => new LimitListItem(name),
    (name) => tapped.push(name),
  )
  const marks = () => client.nodes.filter(({ name }) => name === 'selectIcon').length
  rows.show(names)
  rows.choose('己')
  client.tick(2)
  const [first, second] = [0, 1].map((i) => list.getItemByIndex(i))
  expect(first?.toWorld(0, first.height).y).toBe(list.toWorld(0, list.height).y)
  expect((first?.toWorld().y ?? 0) - (second?.toWorld(0, second.height).y ?? 0)).toBe(6)
  client.tapText('乙')
  expect([tapped, marks()]).toEqual([['乙'], 0])
  list.scrollToPercent(100)
  client.tick(2)
  expect(marks()).toBe(1)
  rows.show([])
  client.tick()
  expect([client.sees(...names), rows.chosen]).toEqual([[], undefined])
})

describe('Headings', () => {
  class Choices extends MultipleListView<string> {
    protected newSubItem(text: string) {
      const item = new LimitListItem(text)
      item.setContentSize(336, 103)
      return item
    }
  }
  const newList = () =>
    client.show(
      new Choices({ names: ['甲', '乙', '丙'], subLists: [['子', '丑'], undefined, ['寅', '卯', '辰', '巳']] }),
    )

  test('unfold one at a time, and fold with a second tap', () => {
    const list = newList()
    const chosen = vi.fn()
    list.setCallback(chosen)
    const heading = client.findText('乙') as NxLabel
    const before = heading.toWorld().y
    client.tapText('甲')
    expect(client.texts).toEqual(['甲', '乙', '丙', '子', '丑'])
    expect(before - heading.toWorld().y).toBe(206)
    client.tapText('丑')
    client.tapText('丑')
    expect(chosen.mock.calls).toEqual([[0, 1]])
    client.tapText('乙')
    expect([client.texts, heading.toWorld().y]).toEqual([['甲', '乙', '丙'], before])
    client.tapText('甲')
    client.tapText('甲')
    expect(client.texts).toEqual(['甲', '乙', '丙'])
  })

  test('leave the rest of the view to their rows', () => {
    const list = newList()
    list.setSelect(2)
    client.tick()
    const rows = list.children.at(-1)
    expect([rows?.y, rows?.height]).toEqual([0, 520 - 3 * 55])
  })
})

describe('Attributes', () => {
  beforeEach(() => {
    const names = ['攻击', '防御', '生命'].map((name, i) => ({ id: i + 1, name }))
    fill(gameData.templates.propertyTemplateList, [...names, { id: 9, name: '暴击率', percentage: 1 }])
  })

  test.each<[id: number, value: number, flag: number, compared: number | undefined, texts: string[]]>([
    [1, 1234, 0, undefined, ['攻击：', '1234', '']],
    [1, 1234, 0, 1234, ['攻击：', '1234', '']],
    [1, 1234, 0, 1300, ['攻击：', '1234', '66']],
    [1, 1234, 1, 1200, ['攻击：', '1234', '0.34%']],
    [9, 1234, 0, 1250, ['暴击率：', '12.34%', '16']],
    [9, 150, 1, 0, ['暴击率：', '1.5%', '1.5%']],
  ])('of kind %i show %i with flag %i, compared with %s', (id, value, flag, compared, texts) => {
    const row = client.show(new PropertyItem())
    row.setValue(id, value, flag, compared)
    expect(client.texts).toEqual(texts)
    const arrows = client.nodes.filter((node) => node instanceof NxSprite)
    expect(arrows).toHaveLength(texts[2] ? 1 : 0)
    row.clear()
    expect(client.texts.join('')).toBe('')
  })

  test('are aligned at the right if their column has a width', () => {
    const ends = [7, 99_999_999].map((value) => {
      const row = client.show(new PropertyItem(118, 110), 0)
      row.setValue(1, value, 0, value + 5)
      const label = client.findText(String(value))
      expect(row.getTotalWidth()).toBeGreaterThan((client.findText('5')?.toWorld().x ?? 999) + 10)
      return label?.toWorld(label.width).x
    })
    expect(ends).toEqual([228, 228])
  })

  test.each([
    [80, '20', COLORTYPE.red],
    [120, '20', COLORTYPE.green],
    [100, '', undefined],
  ])('show the difference between 100 and %i', (other, difference, color) => {
    client.show(new PropertyItemView(0)).setData(1, 100, other)
    expect(client.texts).toEqual(['攻击：', '100', difference])
    if (color) expect(client.findText(difference)?.color).toBe(legibleColor(color, COLORTYPE.textBrown))
  })

  test('fill columns and reuse their rows', () => {
    const list = client.show(new PropertyListView(2))
    const set = (...ids: number[]) => list.setInfos(ids.map((id) => ({ id, value: id * 10 })))
    set(1, 2, 3)
    const [first] = list.children
    expect(list.children.map(({ x, y }) => [x, y])).toEqual([
      [0, -25],
      [198, -25],
      [0, -50],
    ])
    set(2)
    expect([client.texts, list.children]).toEqual([['防御：', '20', ''], [first]])
  })
})
