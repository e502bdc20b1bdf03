import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'

/** Accounts of the operator's login; all others are only typed and need no proof. */
const PREFIX = 'practice_'

/** Proves that an account has passed the operator's login, without anything being kept of it. */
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
