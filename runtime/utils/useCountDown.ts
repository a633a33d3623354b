import dayjs, {type ConfigType} from 'dayjs'
import {useEffect, useState} from 'react'

interface CountDownOptions {
  /** Initial target time. Only the returned setter can change it later. */
  targetDate?: ConfigType
  /** Milliseconds between updates. */
  interval?: number
}

const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

const getTimeLeft = (target: ConfigType) => (target ? Math.max(0, dayjs(target).valueOf() - Date.now()) : 0)

/**
 * Counts down to a time. Returns the remaining milliseconds, a setter for the target time, and the remaining time split
 * into days, hours and so on.
 */
export function useCountDown({targetDate, interval = SECOND}: CountDownOptions = {}) {
  const [target, setTarget] = useState(targetDate)
  const [left, setLeft] = useState(() => getTimeLeft(targetDate))
  useEffect(() => {
    setLeft(getTimeLeft(target))
    if (!target) return
    const timer = setInterval(() => {
      const rest = getTimeLeft(target)
      setLeft(rest)
      if (rest === 0) clearInterval(timer)
    }, interval)
    return () => clearInterval(timer)
  }, [target, interval])
  const parts = {
    days: Math.floor(left / DAY),
    hours: Math.floor(left / HOUR) % 24,
    minutes: Math.floor(left / MINUTE) % 60,
    seconds: Math.floor(left / SECOND) % 60,
    milliseconds: Math.floor(left) % SECOND,
  }
  return [left, setTarget, parts] as const
}
