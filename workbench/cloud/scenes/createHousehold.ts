import {createRuns} from './data/createRuns'
import {devices} from './data/devices'
import {familyIds} from './data/familyIds'
import {scenes} from './data/scenes'
import {templates} from './data/templates'
import type {HomeEntry, Household} from './types'

export const homeModeScene = (state: 'armed' | 'disarmed', id: number): HomeEntry => ({
  id,
  smartType: 'armed',
  name: '',
  title: state === 'armed' ? 'Arm' : 'Disarm',
  picture: `smart_mode_custom_${state}`,
  showHomepage: false,
  sort: 0,
})

/** The household as it is at the start. "Today" and "yesterday" are those of the moment. */
export const createHousehold = (now = Date.now()): Household =>
  structuredClone({
    families: [
      {
        familyId: familyIds.mapleStreet,
        name: 'Maple Street',
        role: 'owner',
        isDefaultFamily: true,
        temperature: 1,
        place: {
          address: '12 Maple Street',
          latitude: 52.5,
          longitude: 13.4,
          latitudeDelta: 0.02,
          longitudeDelta: 0.02,
          provinceName: 'Woodland',
          cityName: 'Mapleton',
          district: 'Riverside',
        },
      },
      {familyId: familyIds.cabin, name: 'Cabin', role: 'member', isDefaultFamily: false, temperature: 2, place: {}},
      {
        familyId: familyIds.office,
        name: 'Office',
        role: 'admin',
        isDefaultFamily: false,
        temperature: 1,
        place: {address: '3 Harbour Road'},
      },
    ],
    devices,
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
  })
