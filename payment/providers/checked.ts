/** An adapter's verdict on a payment. A wrong code is told before anything else. */
export function checked(isOwnCode: boolean, obstacle?: string | false) {
  const message = isOwnCode ? obstacle : 'invalid payAppId'
  return message ? ({check: false, message} as const) : ({check: true} as const)
}
