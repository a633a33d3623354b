import {createContext} from 'react'
import type {ErrorBoundaryProps} from '../errors/ErrorBoundary'

/**
 * Props for all error boundaries of a root: how to report a crash, what to show instead, and how to close the
 * container.
 */
export const CrashContext = createContext<Omit<ErrorBoundaryProps, 'children'>>({})
