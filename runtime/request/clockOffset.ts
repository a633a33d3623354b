import {parseNumber} from '../parse/fields'

/**
 * Milliseconds to add to the phone's clock to get the server's time. Plug-ins store them under these names.
 *
 * The offset is learned from the host, and from the server when it rejects a request's date. The latest one counts.
 */
export interface ClockOffsets {
  /** Offset in use, from either source. */
  timeOffset: number
  /** Offset that the host last reported. */
  nativeOffset: number
}

let offsets: ClockOffsets = {timeOffset: 0, nativeOffset: 0}
/** The host's last report, as received. Kept because `syncWithStorage` replaces `nativeOffset` with a stored one. */
let lastHostOffset: unknown
let save: (offsets: ClockOffsets) => void = () => {}

function updateOffsets(changes: Partial<ClockOffsets>) {
  offsets = {...offsets, ...changes}
  save(offsets)
}

/** Offset of the server's clock from the phone's, in milliseconds. 0 until it's known. */
export const clockOffset = {
  get: (): number => offsets.timeOffset,
  /** Sets the offset after the server has rejected the phone's date and sent its own. */
  update: (serverMinusPhone: number): void => updateOffsets({timeOffset: serverMinusPhone}),
  /** Restores the offsets stored by a plug-in, and calls `onChange` to store every change. */
  syncWithStorage({timeOffset, nativeOffset}: ClockOffsets, onChange: (offsets: ClockOffsets) => void): void {
    offsets = {timeOffset, nativeOffset}
    save = onChange
    // The host may have reported a newer offset than the stored one before this call.
    applyHostOffset(lastHostOffset)
  },
}

/**
 * Applies an offset from the host only if it's new. The host is asked before every request, so its old value would
 * otherwise overwrite the offset learned from a rejected request.
 */
export function applyHostOffset(offsetTime: unknown): void {
  lastHostOffset = offsetTime
  const hostOffset = parseNumber(offsetTime)
  if (hostOffset === undefined || hostOffset === offsets.nativeOffset) return
  updateOffsets({timeOffset: hostOffset, nativeOffset: hostOffset})
}
