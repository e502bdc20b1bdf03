/** Takes on the first task for a new player. */
export class FirstLoginGuide {
  start() {}
  dispose() {}
}
