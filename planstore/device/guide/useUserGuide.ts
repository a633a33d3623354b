import {createContext, useState} from 'react'
import type {View} from 'react-native'
import type {GuideStep} from '../rules/benefitEntries'

/** The cards that the guide can point at, as they come and go. */
export type GuideTargets = Map<GuideStep, View>

export const GuideContext = createContext<GuideTargets>(new Map())

export const useUserGuide = (): GuideTargets => useState<GuideTargets>(() => new Map())[0]
