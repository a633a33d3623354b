import {ActionType, ConditionType, type Template} from '../types'

export const templates: Template[] = [
  {
    type: 3,
    triggerType: 'manual',
    picture: 'tap to light',
    conditionTypes: [],
    actionTypes: [ActionType.TurnLightsOff, ActionType.TurnPowerOff],
  },
  {
    type: 10,
    triggerType: 'auto',
    picture: 'door to video',
    conditionTypes: [ConditionType.DoorOpens],
    actionTypes: [ActionType.RecordVideo],
  },
  {
    type: 21,
    triggerType: 'manual',
    picture: 'tap to arm',
    conditionTypes: [],
    actionTypes: [ActionType.ArmHome, ActionType.ArmDevices],
  },
  {
    type: 8,
    triggerType: 'auto',
    picture: 'home to camera',
    conditionTypes: [ConditionType.HomeMode],
    actionTypes: [ActionType.EnablePrivacyMode],
  },
  {
    type: 13,
    triggerType: 'auto',
    picture: 'time to camera',
    conditionTypes: [ConditionType.Schedule],
    actionTypes: [ActionType.DisablePrivacyMode],
  },
  {
    type: 17,
    triggerType: 'manual',
    picture: 'tap to lock',
    conditionTypes: [],
    actionTypes: [ActionType.ArmDevices],
  },
  {
    type: 19,
    triggerType: 'auto',
    picture: 'schedule to arm',
    conditionTypes: [ConditionType.Schedule],
    actionTypes: [ActionType.ArmHome],
  },
  // Template of a later app version. The app must not show a card for it.
  {
    type: 4,
    triggerType: 'manual',
    picture: 'tap to device',
    conditionTypes: [],
    actionTypes: [ActionType.TurnLightsOn],
  },
]
