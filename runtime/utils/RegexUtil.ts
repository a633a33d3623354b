/** Matches the month and day of any year, except February 29. The patterns below allow that date in leap years. */
const DAY = '(?:(?:0[1-9]|1[0-2])(?:0[1-9]|1\\d|2[0-8])|(?:0[13-9]|1[0-2])(?:29|30)|(?:0[13578]|1[02])31)'
/** Birthday on ID cards with 18 characters. */
const LONG_BIRTHDAY = `(?:(?:19|20)\\d\\d${DAY}|(?:(?:19|20)(?:0[48]|[2468][048]|[13579][26])|2000)0229)`
/** Birthday on old ID cards, which have 15 characters and a two-digit year. */
const SHORT_BIRTHDAY = `(?:\\d\\d${DAY}|(?:[02468][048]|[13579][26])0229)`

/** Patterns for mainland mobile numbers and ID card numbers, matching the whole string. */
export class RegexUtil {
  phone = /^(?:(?:\+|00)86)?1\d{10}$/
  idCard = new RegExp(`^\\d{6}(?:${LONG_BIRTHDAY}\\d{3}|${SHORT_BIRTHDAY}\\d\\d)[\\dXx]$`)
}
