import {createContext, use} from 'react'

export const LocaleContext = createContext<string | undefined>(undefined)

export const useLocale = (): string | undefined => use(LocaleContext)
