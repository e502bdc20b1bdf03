import { MoneyView, Purse } from '../../ui/bars/MoneyView'

/** Ingots and bound ingots, small enough for the own role's bar. */
export class MainMenuMoneyView extends MoneyView {
  constructor() {
    super(Purse.ingots, 'small')
  }
}
