import type {Launch} from '@app/runtime/plugin/types'

/** Timestamps below this value are in seconds, others in milliseconds. */
const MIN_MILLISECOND_TIMESTAMP = 1e12

/**
 * Returns when the host started opening a view, and how long it took until the view itself started. Both are in
 * milliseconds.
 */
export function getViewTimes({props, params, began}: Launch): {RNViewStartTime?: number; RNViewLoadTime?: number} {
  const startTimes = [
    params.rnViewStartTime,
    params.RNViewStartTime,
    params.rNViewStartTime,
    params.mNViewStartTime,
    props.rnViewStartTime,
  ]
  const startTime = Number(startTimes.find(Boolean))
  const isKnown = startTime > 0
  if (!isKnown) return {}
  const RNViewStartTime = startTime >= MIN_MILLISECOND_TIMESTAMP ? startTime : startTime * 1000
  return {RNViewStartTime, RNViewLoadTime: (began ?? Date.now()) - RNViewStartTime}
}
