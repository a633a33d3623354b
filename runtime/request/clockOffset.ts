/** Milliseconds to add to the phone's clock to get the server's time. Plug-ins store them under these names. */
export interface ClockOffsets {
  /** Offset for the dates of requests. */
  timeOffset: number
  /** Offset that the host last reported. */
  nativeOffset: number
}

let offsets: ClockOffsets = {timeOffset: 0, nativeOffset: 0}
let hostWord: unknown
let save: (offsets: ClockOffsets) => void = () => {}

function change(news: Partial<ClockOffsets>) {
  offsets = {...offsets, ...news}
  save(offsets)
}

/** Difference between the server's clock and the phone's, as far as it's known. */
export const clockOffset = {
  get: (): number => offsets.timeOffset,
  /** Sets the offset after the server has rejected the phone's date and sent its own. */
  learn: (serverMinusPhone: number): void => change({timeOffset: serverMinusPhone}),
  /** Restores the offsets stored by a plug-in, and calls `onChange` to store every change. */
  keep({timeOffset, nativeOffset}: ClockOffsets, onChange: (offsets: ClockOffsets) => void): void {
    offsets = {timeOffset, nativeOffset}
    save = onChange
    hearHostOffset(hostWord)
  },
}

/**
 * Applies an offset from the host only if it's new. The host is asked before every request, so its old value would
 * otherwise overwrite the offset learned from a rejected request.
 */
export function hearHostOffset(offsetTime: unknown): void {
  hostWord = offsetTime
  const isTold = typeof offsetTime === 'number' || (typeof offsetTime === 'string' && offsetTime.trim() !== '')
  const told = isTold ? Number(offsetTime) : Number.NaN
  if (Number.isFinite(told) && told !== offsets.nativeOffset) change({timeOffset: told, nativeOffset: told})
}
