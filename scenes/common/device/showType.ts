/** How the user sets the value of a trigger or an action. Stored with the scene. */
export const ShowType = {
  /** One row per value, with texts from `actionMap` or, if there are none, the device's own. */
  AppValues: -2,
  /** One row per value, with the device's own texts or, if there are none, those from `actionMap`. */
  Values: -1,
  /** One row and no value. */
  NoValue: 0,
  /** A list of values. */
  List: 1,
  /** Wheels for hours, minutes and seconds. Only for triggers. */
  Duration: 2,
  /** A slider for the value that a reading is compared with. Only for triggers. */
  Comparison: 3,
  /** A slider for a number. Only for actions. */
  Slider: 4,
  /** A wheel with the values. Only for actions. */
  Wheel: 5,
  /** One row per value, with the device's own texts. */
  DescribedValues: 6,
} as const

const supportedTypes: readonly unknown[] = Object.values(ShowType)

/** Whether a device's own triggers and actions of this show type are offered to the user. */
export const isSupportShowType = (showType: unknown): boolean => supportedTypes.includes(showType)

/** Whether capabilities of this show type come with their own description. `actionMap` describes the others. */
export const isValidShowType = (showType: unknown): boolean =>
  isSupportShowType(showType) && showType !== ShowType.AppValues && showType !== ShowType.Values
