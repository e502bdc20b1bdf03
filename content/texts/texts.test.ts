import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { OpenActivityTemplateList } from '../../src/data/tables/OpenActivityTemplateList'
import { filesIn } from '../IncrementalBuild'
import { dialogs } from './dialogs'
import { textsFromTables } from './fromTables'
import { help } from './help'

const code = filesIn('src', '.ts')
  .filter((file) => !file.endsWith('.test.ts'))
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n')

test('every text that the code names is written, and every written help text is shown', () => {
  const written = { ...dialogs, ...help, ...textsFromTables }
  const named = [...code.matchAll(/getDescription\('([^']+)'\)/g)].map(([, key = '']) => key)
  expect(named.filter((key) => !(key in written))).toEqual([])

  const { openActivityDesIdList } = new OpenActivityTemplateList()
  const isShown = (key: string) => code.includes(`'${key}'`) || openActivityDesIdList.includes(key)
  expect(Object.keys({ ...dialogs, ...help }).filter((key) => !isShown(key))).toEqual([])
})
