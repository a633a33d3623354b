export interface HostCall {
  path: string
  params: Record<string, string>
}

/** Parses a host call of the form `scheme://area/operation?name=value&…`. Scheme and percent-encoding are optional. */
export function parseHostCall(text: string): HostCall {
  const [path, query] = splitOnce(text.replace(/^(\w+:)?\/\//, ''), '?')
  const pairs = query
    .split('&')
    .filter(Boolean)
    .map(pair => splitOnce(pair, '='))
  // With this parameter, the opened page decodes the values by itself.
  const isDecodedByPage = pairs.some(([name]) => name === '_un_decode_param')
  const params = pairs.map(([name, value]) => [name, isDecodedByPage ? value : decodeParam(value)])
  return {path, params: Object.fromEntries(params)}
}

/** Splits a text at the first separator. Without one, the second part is empty. */
function splitOnce(text: string, separator: string): [string, string] {
  const index = text.indexOf(separator)
  if (index < 0) return [text, '']
  return [text.slice(0, index), text.slice(index + 1)]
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
