import {readJson} from '../host/readCall'

/** Shows a value as formatted JSON. JSON strings inside the value are parsed, too. */
export function Json({value}: {value: unknown}) {
  const open = (_key: string, inner: unknown) =>
    typeof inner === 'string' && /^\s*["[{]/.test(inner) ? readJson(inner) : inner
  return <pre>{JSON.stringify(value, open, 2)}</pre>
}
