import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'

/** The prefix of accounts from the operator's login. Other accounts are typed freely and need no proof. */
const PREFIX = 'practice_'

/** Signs accounts that have passed the operator's login, so that the server need not store them. */
export class OperatorSign {
  private readonly secret = randomBytes(32)

  accountOf(userName: string) {
    return PREFIX + userName
  }
  make(account: string, time: number) {
    return createHmac('sha256', this.secret).update(`${time} ${account}`).digest('hex')
  }
  isProven(account: string, time: number, sign: string) {
    if (!account.startsWith(PREFIX)) return true
    const due = Buffer.from(this.make(account, time))
    const given = Buffer.from(sign)
    return due.length === given.length && timingSafeEqual(due, given)
  }
}
