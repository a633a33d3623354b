import {familyIds} from '../household/familyIds'
import type {Household} from '../household/types'
import {createSceneRuns} from './data/createSceneRuns'
import {scenes} from './data/scenes'
import {templates} from './data/templates'
import type {HomepageEntry, SceneHousehold} from './types'

export const createHomeModeScene = (state: 'armed' | 'disarmed', id: number): HomepageEntry => ({
  id,
  smartType: 'armed',
  name: '',
  title: state === 'armed' ? 'Arm' : 'Disarm',
  picture: `smart_mode_custom_${state}`,
  showHomepage: false,
  sort: 0,
})

/** Schedule that keeps the home armed all week, from the first second to the last. */
export const allWeekSchedule = '[["0","604800"]]'

/** Creates the sample data for scenes. The dates of log entries are relative to `now`. */
export const createSceneHousehold = (household: Household, now = Date.now()): SceneHousehold => ({
  ...household,
  ...structuredClone({
    scenes,
    homeModes: {
      [familyIds.mapleStreet]: {
        armed: {...createHomeModeScene('armed', 21), showHomepage: true, sort: 3},
        disarmed: {...createHomeModeScene('disarmed', 22), name: 'Back home'},
        schedule: {scheduleId: 31, enable: true, expression: allWeekSchedule},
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
    runs: createSceneRuns(now),
    templates,
    nextId: 101,
  }),
})
