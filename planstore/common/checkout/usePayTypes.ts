import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {useLoad} from '@app/runtime/screen/useLoad'
import {askWhetherAppStoreSells} from '../../core/appStore'
import {appStoreAnswers} from '../../core/appStoreAnswers'
import {buildInfo} from '../../core/buildInfo'
import {noteGoodsError} from '../../core/goods/noteGoodsError'
import {records} from '../../core/records/fields'
import {getPayTypeList} from '../../core/services/orders'
import {type EntryRules, entryRules} from './entryRules'

/** The ways to pay that a bar offers, in the server's order. Asked again whenever the page shows, until there are some. */
export function usePayTypes(rules: EntryRules, screenName: string) {
  return useLoad<string[]>({
    reloadOnFocus: true,
    async load(_show, shown) {
      const {payTypes, authorityList} = entryRules(rules)
      const isOtherPay = Boolean(authorityList)
      if (!isOtherPay) await askWhetherAppStoreSells()
      try {
        const appleFlag = isOtherPay ? 0 : appStoreAnswers.read().appleFlag
        const answer = await getPayTypeList({appleFlag, ...(authorityList && {authorityList})})
        const offered = records(answer?.payInfo)
          .sort((one, other) => Number(one.sort) - Number(other.sort))
          .map(({payAppId}) => String(payAppId))
          .filter(payAppId => payTypes.includes(payAppId))
        if (!offered.length) noteEmpty(screenName, {showPayTypeList: payTypes, result: answer})
        return offered.length ? offered : (shown ?? [])
      } catch (failure) {
        noteGoodsError('Failed to fetch payment methods', 'BuyEnterOversea', failure, {
          screenName,
          payment_step: 'payment_visible',
          payment_error: 'payment_visible_requestError',
          v_screen_name: screenName,
          rn_version: buildInfo.version,
        })
        throw failure
      }
    },
  })
}

function noteEmpty(screenName: string, props: object) {
  const {name, version} = buildInfo
  void sendErrorLog({
    error_module_rn: name,
    error_message: JSON.stringify({
      vasGoodsErrorType: 'Payment method list is empty',
      funcName: 'BuyEnterOversea',
      screenName,
      props,
      payment_step: 'payment_visible',
      payment_error: 'payment_visible_empty',
      v_screen_name: screenName,
      rn_version: version,
    }),
    rn_info: {version, moduleName: name},
  })
}
