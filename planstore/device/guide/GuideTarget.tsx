import {type ReactNode, use} from 'react'
import {View} from 'react-native'
import type {GuideStep} from '../rules/benefitEntries'
import {GuideContext} from './useUserGuide'

/** Registers its children as a view that the user guide can highlight. */
export function GuideTarget({name, children}: {name: GuideStep; children: ReactNode}) {
  const targets = use(GuideContext)
  return (
    <View
      collapsable={false}
      ref={view => {
        if (view) targets.set(name, view)
        return () => void targets.delete(name)
      }}
    >
      {children}
    </View>
  )
}
