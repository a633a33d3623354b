import {devices} from './devices'
import {familyIds} from './familyIds'
import type {Household} from './types'

/** Creates the initial sample data of a user's homes and devices. */
export const createHousehold = (user = 'robin'): Household =>
  structuredClone({
    user,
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
        place: {address: '3 Harbor Road'},
      },
    ],
    devices,
  })
