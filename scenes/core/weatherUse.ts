/** What a weather condition is for. Stored with the scene as the condition's `type`. */
export const WeatherUse = {
  /** It starts the automation. */
  Trigger: 1,
  /** It only restricts when the automation runs. */
  Status: 2,
} as const
export type WeatherUse = (typeof WeatherUse)[keyof typeof WeatherUse]
