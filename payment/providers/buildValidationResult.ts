/** Builds the result of an adapter's `valid` check. An invalid `payAppId` takes precedence over any other obstacle. */
export function buildValidationResult(isOwnCode: boolean, obstacle?: string | false) {
  const message = isOwnCode ? obstacle : 'invalid payAppId'
  return message ? ({check: false, message} as const) : ({check: true} as const)
}
