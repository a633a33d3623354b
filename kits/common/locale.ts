import {createContext, use} from 'react'

/** Context of the kit's locale. It is its own provider: `<LocaleProvider value={locale}>`. */
export const LocaleProvider = createContext<string | undefined>(undefined)

export const useLocale = (): string | undefined => use(LocaleProvider)
