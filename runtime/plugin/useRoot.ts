import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native'
import {createContext, type RefObject, useContext} from 'react'
import type {BridgeParams} from '../bridge/hostBridge'
import type {HostProps} from './types'

/**
 * Component that the host has opened. Several components of a plug-in can be open at once, in the same JavaScript
 * context.
 */
export interface Root {
  /** The host's `containerKey`. */
  key: string
  /** Registered name of the component that the host opened. */
  component: string
  hostProps: HostProps
  /** Launch parameters, or those that `prepare` has returned instead. Empty until the plug-in has started. */
  params: BridgeParams
  /** Navigator of this root, through which another root of the plug-in can open screens in it. */
  stack?: RefObject<NavigationContainerRef<ParamListBase> | null>
  /** Whether no other page covers the root. */
  isInFront: boolean
  /** Asks the host to close this root only. */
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

/** Returns the root that contains the calling screen, frame or error view. */
export const useRoot = (): Root => useContext(RootContext)
