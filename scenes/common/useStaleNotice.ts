import {Toast} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useEffect, useEffectEvent} from 'react'
import type {FamilyReply} from './useFamilyReply'

/** Says so when what the user looks at could not be renewed. */
export function useStaleNotice({value, status, ended}: FamilyReply<unknown>, isInView = true): void {
  const notice = useEffectEvent(() => {
    if (status === 'failed' && value !== undefined && isInView) Toast.info(t('common_network_anomaly'))
  })
  useEffect(() => {
    if (ended) notice()
  }, [ended])
}
