import type {AppPage} from './appPage'
import {offerPages} from './offerPages'
import {samplePages} from './samplePages'

/** The host app's own pages with views of plug-ins, keyed by their name in the URL ("?open=app/SampleCamera"). */
export const appPages: Record<string, AppPage> = {...samplePages, ...offerPages}
