/** Milliseconds from the phone's clock to the server's, under the names that plug-ins store them by. */
export interface ClockOffsets {
  /** What requests are dated with. */
  timeOffset: number
  /** What the host said last. */
  nativeOffset: number
}

let offsets: ClockOffsets = {timeOffset: 0, nativeOffset: 0}
let hostWord: unknown
let save: (offsets: ClockOffsets) => void = () => {}

function change(news: Partial<ClockOffsets>) {
  offsets = {...offsets, ...news}
  save(offsets)
}

/** What is known of the server's clock. */
export const clockOffset = {
  get: (): number => offsets.timeOffset,
  /** From the date of an answer that refused the phone's. */
  learn: (serverMinusPhone: number): void => change({timeOffset: serverMinusPhone}),
  /** Goes on from what a plug-in has stored, and hands it every change to store. */
  keep({timeOffset, nativeOffset}: ClockOffsets, onChange: (offsets: ClockOffsets) => void): void {
    offsets = {timeOffset, nativeOffset}
    save = onChange
    hearHostOffset(hostWord)
  },
}

/** Only news from the host counts: it is asked before every request, and would else undo what a refused one taught. */
export function hearHostOffset(offsetTime: unknown): void {
  hostWord = offsetTime
  const isTold = typeof offsetTime === 'number' || (typeof offsetTime === 'string' && offsetTime.trim() !== '')
  const told = isTold ? Number(offsetTime) : Number.NaN
  if (Number.isFinite(told) && told !== offsets.nativeOffset) change({timeOffset: told, nativeOffset: told})
}
