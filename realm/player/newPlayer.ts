import { MoneyRecord } from '../../src/net/wire/MoneyRecord'
import { ClubRecord, SelfPlayerRecord } from '../../src/net/wire/roleRecords'
import { attributesAt, powerAt } from './growth'

/** Returns the data of a new role, with enough money to try every window. */
export function newPlayer(account: string, serverId: number, roleName: string, career: number) {
  return new SelfPlayerRecord({
    roleName,
    level: 1,
    career,
    careerLevel: 0,
    serverId,
    vipLevel: 0,
    styles: new Map(),
    club: new ClubRecord({ clubId: 0, clubName: '', clubJob: 0, clubLevel: 0 }),
    mode: 0,
    fightValue: powerAt(1, 0),
    teamId: 0,
    touXian: 0,
    attributes: attributesAt(1),
    account,
    exp: 0,
    money: new MoneyRecord({
      yb: 100_000,
      bindYb: 100_000,
      tb: 10_000_000,
      totalRecharge: 0,
      rechargeValue2: 0,
      xyValue: 10_000,
      rechargeByDay: [],
      valuesByKey: new Map(),
    }),
    warehouseCapacity: 100,
    reserved: 0,
  })
}
