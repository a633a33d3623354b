import type {Household} from '../household/types'
import type {CloudPart} from '../types'
import {createSceneHome} from './createSceneHome'
import {deviceMethods} from './deviceMethods'
import {familyMethods} from './familyMethods'
import {homeModeMethods} from './homeModeMethods'
import {logMethods} from './logMethods'
import {sceneMethods} from './sceneMethods'
import {templateMethods} from './templateMethods'

/** Creates the methods that the smart scenes plug-in calls. */
export function createScenesPart(household: Household): CloudPart {
  const home = createSceneHome(household)
  return {
    methods: {
      ...familyMethods(home),
      ...deviceMethods(home),
      ...sceneMethods(home),
      ...homeModeMethods(home),
      ...logMethods(home),
      ...templateMethods(home),
    },
  }
}
