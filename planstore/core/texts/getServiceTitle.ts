import {t} from '@app/runtime/i18n/t'
import {serviceName} from '../settings/editionSwitches'

/** Returns the name of the cloud service as a heading, or a general title in editions without a name for it. */
export const getServiceTitle = (): string => serviceName || t('page.title.common')
