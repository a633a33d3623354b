import type {Household} from '../household/types'
import type {CloudApi} from '../types'
import {createDeviceMethods} from './createDeviceMethods'
import {createFamilyMethods} from './createFamilyMethods'
import {createHomeModeMethods} from './createHomeModeMethods'
import {createLogMethods} from './createLogMethods'
import {createSceneHousehold} from './createSceneHousehold'
import {createSceneMethods} from './createSceneMethods'
import {createTemplateMethods} from './createTemplateMethods'

/** Creates the methods that the smart scenes plug-in calls. */
export function createScenesApi(household: Household): CloudApi {
  const sceneHousehold = createSceneHousehold(household)
  return {
    methods: {
      ...createFamilyMethods(sceneHousehold),
      ...createDeviceMethods(sceneHousehold),
      ...createSceneMethods(sceneHousehold),
      ...createHomeModeMethods(sceneHousehold),
      ...createLogMethods(sceneHousehold),
      ...createTemplateMethods(sceneHousehold),
    },
  }
}
