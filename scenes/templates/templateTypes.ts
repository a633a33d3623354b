/**
 * Types of the server's templates that need special treatment. Their appearance is in `RecommendSceneSupportType`. The
 * international edition has its own templates for arming and disarming, which set the home mode.
 */
export const TemplateType = {
  TurnOffLights: 3,
  ArriveHome: 8,
  DisablePrivacyMode: 13,
  ScheduledArm: 15,
  Arm: 17,
  Disarm: 18,
  InternationalScheduledArm: 19,
  InternationalScheduledDisarm: 20,
  InternationalArm: 21,
  InternationalDisarm: 22,
} as const
