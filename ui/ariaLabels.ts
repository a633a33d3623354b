let labels: Record<string, string> = {}

/** Returns the screen reader label of a control without text, in the app's language once translations have loaded. */
export const getAriaLabel = (name: string): string => labels[name] ?? name

export const setAriaLabels = (table: Record<string, string>): void => {
  labels = table
}
