// No plug-in uses these patterns yet.

/** Month and day of any year, such as "0131". Leaves out February 29, which the birthdays below allow in leap years. */
const DAY = `(?:${[
  '(?:0[1-9]|1[0-2])(?:0[1-9]|1\\d|2[0-8])', // All months have 28 days.
  '(?:0[13-9]|1[0-2])(?:29|30)', // All but February have 30.
  '(?:0[13578]|1[02])31', // Seven have 31.
].join('|')})`
/** Last two digits of a leap year, except "00". Of those years, only 2000 was a leap year. */
const LEAP_YEAR = '(?:0[48]|[2468][048]|[13579][26])'

/** Birthday on ID cards with 18 characters. */
const LONG_BIRTHDAY = `(?:(?:19|20)\\d\\d${DAY}|(?:(?:19|20)${LEAP_YEAR}|2000)0229)`
/** Birthday on old ID cards, which have 15 characters and a two-digit year. */
const SHORT_BIRTHDAY = `(?:\\d\\d${DAY}|(?:00|${LEAP_YEAR})0229)`

/** Patterns for mainland mobile numbers and ID card numbers, matching the whole string. */
export class RegexUtil {
  phone = /^(?:(?:\+|00)86)?1\d{10}$/
  idCard = new RegExp(`^\\d{6}(?:${LONG_BIRTHDAY}\\d{3}|${SHORT_BIRTHDAY}\\d\\d)[\\dXx]$`)
}
