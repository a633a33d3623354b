import {parseNestedJson} from '../host/parseHostCall'

/** Shows a value as formatted JSON. JSON strings inside the value are parsed, too. */
export function JsonView({value}: {value: unknown}) {
  const parseJsonStrings = (_key: string, inner: unknown) =>
    typeof inner === 'string' && /^\s*["[{]/.test(inner) ? parseNestedJson(inner) : inner
  return <pre>{JSON.stringify(value, parseJsonStrings, 2)}</pre>
}
