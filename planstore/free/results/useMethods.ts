import {useState} from 'react'

type Setters<State> = Record<string, (state: State, ...given: never[]) => Partial<State>>
type Bound<State, Table extends Setters<State>> = {
  [name in keyof Table]: Table[name] extends (state: State, ...given: infer Given) => unknown
    ? (...given: Given) => void
    : never
}

/** A record with named ways to change it. Each gives the fields that change; the functions stay the same ones. */
export function useMethods<State extends object, Table extends Setters<State>>(
  initial: State,
  setters: Table,
): [State, Bound<State, Table>] {
  const [state, setState] = useState(initial)
  const [methods] = useState(() =>
    Object.fromEntries(
      Object.entries(setters).map(([name, setter]) => [
        name,
        (...given: never[]) => setState(current => ({...current, ...setter(current, ...given)})),
      ]),
    ),
  )
  return [state, methods as Bound<State, Table>]
}
