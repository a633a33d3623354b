import {RefusalCode} from '@app/payment/core/orderRefusal'
import type {Container} from '../../../core/containers'
import {showRefusalNotice} from './showRefusalNotice'

/** Tells the user that an offer is no longer available on the displayed terms. */
export const showOfferExpired = (container: Container): Promise<void> =>
  showRefusalNotice({failure: {code: RefusalCode.Expired}}, container)
