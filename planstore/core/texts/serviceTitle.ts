import {t} from '@app/runtime/i18n/t'
import {serviceName} from '../settings/editionSwitches'

/** What the cloud service is called, as a heading. Not every edition has a name of its own. */
export const serviceTitle = (): string => serviceName || t('page.title.common')
