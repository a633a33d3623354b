/** Builds the result of an adapter's `valid` check. An invalid `payAppId` takes precedence over any other error. */
export function buildValidationResult(isValidPayAppId: boolean, error?: string) {
  const message = isValidPayAppId ? error : 'invalid payAppId'
  return message ? ({check: false, message} as const) : ({check: true} as const)
}
