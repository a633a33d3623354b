import type {AppPage} from './appPage'
import {offerPages} from './offerPages'
import {samplePages} from './samplePages'

/** The app's own pages with views of plug-ins, by the name in their address: "?open=app/SampleCamera". */
export const appPages: Record<string, AppPage> = {...samplePages, ...offerPages}
