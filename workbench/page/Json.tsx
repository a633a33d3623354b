import {readJson} from '../host/readCall'

/** A value as a person reads it: texts that hold records are opened. */
export function Json({value}: {value: unknown}) {
  const open = (_key: string, inner: unknown) =>
    typeof inner === 'string' && /^\s*["[{]/.test(inner) ? readJson(inner) : inner
  return <pre>{JSON.stringify(value, open, 2)}</pre>
}
