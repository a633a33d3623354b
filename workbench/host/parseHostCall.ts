export interface HostCall {
  path: string
  params: Record<string, string>
}

/** Parses a host call of the form `scheme://area/operation?name=value&…`. Scheme and percent-encoding are optional. */
export function parseHostCall(text: string): HostCall {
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
    params: Object.fromEntries(asGiven ? pairs : pairs.map(([name, value]) => [name, decodeParam(value)])),
  }
}

function decodeParam(value: string): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}

/** Parses a value that may be a JSON string, even one that was encoded more than once. */
export function parseNestedJson(text: string | undefined): unknown {
  let value: unknown = text
  try {
    while (typeof value === 'string') value = JSON.parse(value)
  } catch {
    // Not JSON, so return the text as it is.
  }
  return value
}
