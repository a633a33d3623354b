import {createContext} from 'react'
import type {ErrorBoundaryProps} from '../errors/ErrorBoundary'

/** How a root reports a crash, what it shows in place of what crashed, and how its container closes. */
export const CrashContext = createContext<Omit<ErrorBoundaryProps, 'children'>>({})
