import type {CloudPart} from '../types'
import {createHousehold} from './createHousehold'
import {deviceMethods} from './deviceMethods'
import {familyMethods} from './familyMethods'
import {homeModeMethods} from './homeModeMethods'
import {logMethods} from './logMethods'
import {sceneMethods} from './sceneMethods'
import {templateMethods} from './templateMethods'

/** The sample household and all that the scenes plug-in asks of it. */
export function createScenesPart(): CloudPart {
  const home = createHousehold()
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
