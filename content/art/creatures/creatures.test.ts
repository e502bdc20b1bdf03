import { expect, test } from 'vitest'
import { type Action, actions } from '../figures/pose'
import { type CareerNumber, dressed } from '../figures/wardrobe'
import { creatures } from './creatures'
import { person } from './living'
import { mounts } from './mounts'

const riders = Object.entries(mounts).map(([name, mount]) => [name, person({ ...dressed(1), mount })] as const)
const dressedPeople = ([1, 2, 3] as CareerNumber[]).flatMap((career) =>
  [0, 1, 2, 3, 4, 5].map((tier) => [`${career} in ${tier}`, person(dressed(career, tier))] as const),
)

test.each([...Object.entries(creatures), ...riders, ...dressedPeople])(
  '%s has a picture for every action',
  (_, draw) => {
    for (const action of Object.keys(actions) as Action[]) {
      const pictures = (['front', 'back'] as const).map((view) => draw(view, action, actions[action].count - 1).body)
      expect(pictures.filter((body) => !body.includes('<path') || /NaN|undefined|Infinity/.test(body))).toEqual([])
    }
  },
)
