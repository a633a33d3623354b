type PressReporter = (elementId: string) => void

let reporter: PressReporter | undefined

/** Each plug-in's root says once who hears of presses that carry an analytics element id. */
export function setPressReporter(report: PressReporter | undefined) {
  reporter = report
}

export function reportPress(elementId: string) {
  reporter?.(elementId)
}
