import { byte, int, long, mapped, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Somebody who can be invited. */
export class NearbyPlayerInfo extends record({
  roleId: long,
  fightValue: int,
  level: short,
  touxian: byte,
  nickName: text,
  clubName: mapped(
    text,
    (name) => name || '无',
    (name: string) => name,
  ),
  career: byte,
  careerLv: byte,
}) {}
