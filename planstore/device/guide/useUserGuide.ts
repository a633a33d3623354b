import {createContext, useState} from 'react'
import type {View} from 'react-native'
import type {GuideStep} from '../rules/benefitEntries'

/** Mounted cards that the guide can highlight. */
export type GuideTargets = Map<GuideStep, View>

export const GuideContext = createContext<GuideTargets>(new Map())

export const useUserGuide = (): GuideTargets => useState<GuideTargets>(() => new Map())[0]
