import {familyIds} from '../household/familyIds'
import type {Household} from '../household/types'
import {createRuns} from './data/createRuns'
import {scenes} from './data/scenes'
import {templates} from './data/templates'
import type {HomeEntry, SceneHome} from './types'

export const homeModeScene = (state: 'armed' | 'disarmed', id: number): HomeEntry => ({
  id,
  smartType: 'armed',
  name: '',
  title: state === 'armed' ? 'Arm' : 'Disarm',
  picture: `smart_mode_custom_${state}`,
  showHomepage: false,
  sort: 0,
})

/** Creates the sample data for scenes. Log entries from "today" and "yesterday" are relative to `now`. */
export const createSceneHome = (household: Household, now = Date.now()): SceneHome => ({
  ...household,
  ...structuredClone({
    scenes,
    homeModes: {
      [familyIds.mapleStreet]: {
        armed: {...homeModeScene('armed', 21), showHomepage: true, sort: 3},
        disarmed: {...homeModeScene('disarmed', 22), name: 'Night watch'},
        schedule: {scheduleId: 31, enable: true, expression: '[["0","604800"]]'},
        last: {executeTime: now - 24 * 60 * 60_000, triggerType: 'manual', executeStatus: 'armed'},
      },
    },
    recommended: {
      [familyIds.mapleStreet]: [
        {
          id: 41,
          smartType: 'recommend',
          name: 'Lights out',
          title: '',
          picture: 'home_control_icon_guandeng',
          showHomepage: true,
          sort: 4,
        },
      ],
    },
    runs: createRuns(now),
    templates,
    nextId: 101,
  }),
})
