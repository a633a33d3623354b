const turns = new Map<string, Promise<unknown>>()

/** Does one piece of work after the other under the same name, whether or not the one before succeeded. */
export function inTurn<T>(name: string, work: () => Promise<T>): Promise<T> {
  const turn = (turns.get(name) ?? Promise.resolve()).then(work, work)
  const leave = () => {
    if (turns.get(name) === turn) turns.delete(name)
  }
  turns.set(name, turn)
  turn.then(leave, leave)
  return turn
}

/** Settles once all work under these names that was begun before is over. */
export const afterTurns = (names: readonly string[]): Promise<unknown> =>
  Promise.allSettled(names.map(name => turns.get(name)))
