import { afterEach, beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { CopyModulePanel } from './CopyModulePanel'

const { copyBuyNum, copySingleGroup, copyMultiGroup } = PANELTABTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})
afterEach(() => client.dispose())

const open = (...data: number[]) => client.open(MODULETYPE.copy, ...data)
/** The group that shows. */
const group = () => client.nodes.find((node) => node instanceof CopyModulePanel)?.getCurrentTabPanel()?.tabId

it('shows the group of the dungeon that somebody asks for', () => {
  open()
  expect(group()).toBe(copySingleGroup)
  open(copyBuyNum, COPYTYPE.COPY_WYMS)
  expect(group()).toBe(copyMultiGroup)
  // The trial has no tab of its own there.
  open(copyBuyNum, COPYTYPE.COPY_SHILIAN)
  expect(group()).toBe(copySingleGroup)
})
