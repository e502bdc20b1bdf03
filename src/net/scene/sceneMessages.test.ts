import { hexToBytes } from '@noble/hashes/utils.js'
import { describe, expect, it } from 'vitest'
import { ByteArray } from '../../core/ByteArray'
import { type AnyKind, bytesOf } from '../../core/kinds'
import { AttackAnswer } from './fightMessages'
import { MonstersEnterAnswer } from './monsterMessages'
import { RolesEnterAnswer } from './roleMessages'
import { RoleMoveAnswer } from './walkMessages'

/** In the bytes, one line for each group of fields. */
const cases: [string, AnyKind, string, object][] = [
  [
    'a married role of a guild that rides by',
    RolesEnterAnswer,
    `0001
     0000000000000007 01 fffffffffffffffe 0000000a 00 00000000000003e8 0000000000000384
     0002 4c69 0032 02 01 0003 04
     01 01 00000065 01
     0000000000000005 0001 58 02 0006
     00 00002710 0000000000000009 0008
     c8 0064 00c8 000000000000000b 02 0000 0000000c 80000001
     01 0000000b
     0000 0003 0064 00c8 006e 00d2 0078 00dc`,
    {
      roles: [
        {
          ...{ roleId: 7, warStates: [-2], pkValue: 10, isOffLine: false, maxHp: 1000, hp: 900 },
          role: {
            ...{ roleName: 'Li', level: 50, career: 2, careerLevel: 1, serverId: 3, vipLevel: 4 },
            styles: new Map([
              [1, 101],
              [100, 1],
            ]),
            club: { clubId: 5, clubName: 'X', clubJob: 2, clubLevel: 6 },
            ...{ mode: 0, fightValue: 10_000, teamId: 9, touXian: 8 },
          },
          ...{ speed: 10, x: 100, y: 200, spouseId: 11, marryType: 2, titleId: 12, stateFlags: 0x80000001 },
          buffStates: [11],
          walk: {
            walkedIndex: 0,
            points: [
              { x: 100, y: 200 },
              { x: 110, y: 210 },
              { x: 120, y: 220 },
            ],
            pointsAhead: [
              { x: 110, y: 210 },
              { x: 120, y: 220 },
            ],
          },
        },
      ],
    },
  ],
  [
    'a fast monster that jumps in',
    MonstersEnterAnswer,
    `00000001
     000f4240 00000065 01 0000000000000003 00000190 000001f4 0000012c 00000258
     0000000000000064 0000000000000032 80 00000001
     0001 01a4 0208
     02 00000001 00000055`,
    {
      monsters: [
        {
          ...{
            monsterId: 1_000_000,
            templateId: 101,
            warStates: [3],
            x: 400,
            y: 500,
            jumpStartX: 300,
            jumpStartY: 600,
          },
          ...{ maxHp: 100, hp: 50, speed: 6.4, stateFlags: 1, path: [{ x: 420, y: 520 }], buffStates: [1, 85] },
        },
      ],
    },
  ],
  [
    'a role that has not passed a point yet',
    RoleMoveAnswer,
    '0000000000000007 ffff 0001 0064 00c8',
    {
      roleId: 7,
      walk: { walkedIndex: -1, points: [{ x: 100, y: 200 }], pointsAhead: [{ x: 100, y: 200 }] },
    },
  ],
  [
    'an attack of two strokes that throws one back, and not the other',
    AttackAnswer,
    `01 0000000000000007 000003e9 03 00000000000f4240 08 ffffffff ffffffff 00000002
     00000002
     00000000000f4240 08 0002 0000000000000384 0001 00000000000002bc 0004 01 0190 01f4 00000002
     0000000000000008 01 0000 00 00000004`,
    {
      ...{ attackerType: 1, attackerId: 7, skillId: 1001, skillLevel: 3, targetId: 1_000_000, targetType: 8 },
      ...{ targetX: -1, targetY: -1, attackerStateFlags: 2 },
      hits: [
        {
          ...{ objId: 1_000_000, objType: 8, knockBackPos: { x: 400, y: 500 }, stateFlags: 2 },
          strokes: [
            { hp: 900, damageKind: 1 },
            { hp: 700, damageKind: 4 },
          ],
        },
        { objId: 8, objType: 1, strokes: [], knockBackPos: undefined, stateFlags: 4 },
      ],
    },
  ],
]

describe('messages about the map', () => {
  it.each(cases)('%s', (_, message, hex, values) => {
    const bytes = hexToBytes(hex.replace(/\s/g, ''))
    const buffer = new ByteArray().wrap(bytes)
    const answer = message.read(buffer)
    expect(answer).toMatchObject(values)
    expect(buffer.bytesAvailable).toBe(0)
    expect(bytesOf(message, answer)).toEqual(bytes)
  })
})
