import type {Template} from '../types'

const template = (
  type: number,
  triggerType: 'manual' | 'auto',
  picture: string,
  conditionTypes: number[],
  actionTypes: number[],
): Template => ({type, triggerType, picture, conditionTypes, actionTypes})

export const templates: Template[] = [
  template(3, 'manual', 'tap to light', [], [2, 4]),
  template(10, 'auto', 'door to video', [3], [17]),
  template(21, 'manual', 'tap to arm', [], [22, 8]),
  template(8, 'auto', 'home to camera', [1], [15]),
  template(13, 'auto', 'time to camera', [5], [16]),
  template(17, 'manual', 'tap to lock', [], [8]),
  template(19, 'auto', 'schedule to arm', [5], [22]),
  // Template of a later app version. The app must not show a card for it.
  template(4, 'manual', 'tap to device', [], [1]),
]
