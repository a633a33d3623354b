const turns = new Map<string, Promise<unknown>>()

/** Runs tasks with the same name one after another, even if an earlier one fails. */
export function inTurn<T>(name: string, work: () => Promise<T>): Promise<T> {
  const turn = (turns.get(name) ?? Promise.resolve()).then(work, work)
  const leave = () => {
    if (turns.get(name) === turn) turns.delete(name)
  }
  turns.set(name, turn)
  turn.then(leave, leave)
  return turn
}

/** Resolves when all earlier tasks under these names have settled. */
export const afterTurns = (names: readonly string[]): Promise<unknown> =>
  Promise.allSettled(names.map(name => turns.get(name)))
