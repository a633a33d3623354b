import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native'
import {createContext, type RefObject, useContext} from 'react'
import type {BridgeParams} from '../bridge/hostBridge'
import type {HostProps} from './types'

/** One component that the host has opened. Several of a plug-in can be open at once, in one script context. */
export interface Root {
  /** The host's `containerKey`. */
  key: string
  /** The registered name that the host opened. */
  component: string
  hostProps: HostProps
  /** The launch parameters, as `prepare` left them. Empty until the start is through. */
  params: BridgeParams
  /** Its screens, for whoever has to open one from outside: another root of the plug-in can. */
  stack?: RefObject<NavigationContainerRef<ParamListBase> | null>
  /** False while another page lies over it. */
  isInFront: boolean
  /** Asks the host to close this root, and no other. */
  exit(): void
}

export const RootContext = createContext<Root>({
  key: '',
  component: '',
  hostProps: {},
  params: {},
  isInFront: true,
  exit() {},
})

/** The root that a screen, a frame or a failure view stands in. */
export const useRoot = (): Root => useContext(RootContext)
