import {createContext, use} from 'react'

export const LocaleProvider = createContext<string | undefined>(undefined)

export const useLocale = (): string | undefined => use(LocaleProvider)
