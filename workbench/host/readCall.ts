export interface HostCall {
  path: string
  params: Record<string, string>
}

/** Takes a call text apart: `scheme://area/operation?name=value&…`. Scheme and encoding may be missing. */
export function readCall(text: string): HostCall {
  const [address = '', ...query] = text.replace(/^(\w+:)?\/\//, '').split('?')
  const pairs = query
    .join('?')
    .split('&')
    .filter(Boolean)
    .map((pair): [string, string] => {
      const [name = '', ...value] = pair.split('=')
      return [name, value.join('=')]
    })
  const asGiven = pairs.some(([name]) => name === '_un_decode_param')
  return {
    path: address,
    params: Object.fromEntries(asGiven ? pairs : pairs.map(([name, value]) => [name, decoded(value)])),
  }
}

function decoded(value: string): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}

/** A value that a caller may have sent as a record, or as its JSON text, even twice over. */
export function readJson(text: string | undefined): unknown {
  let value: unknown = text
  try {
    while (typeof value === 'string') value = JSON.parse(value)
  } catch {
    // Plain text it is.
  }
  return value
}
