import {createContext, useState} from 'react'
import type {View} from 'react-native'
import type {GuideStep} from '../rules/benefitEntries'

/** Mounted cards that the guide can highlight. */
export type GuideTargets = Map<GuideStep, View>

export const GuideContext = createContext<GuideTargets>(new Map())

/** Creates the map in which the cards of a page register themselves. Provide it with `GuideContext`. */
export function useUserGuide(): GuideTargets {
  const [targets] = useState<GuideTargets>(() => new Map())
  return targets
}
