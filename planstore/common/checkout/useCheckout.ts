import type {ModalRequest} from '@app/payment/core/types'
import {openLastPurchase} from '@app/payment/result/openLastPurchase'
import {useState} from 'react'
import {askAppStore} from '../../core/appStore'
import {getAppBundleId} from '../../core/bridge'
import {buildInfo} from '../../core/buildInfo'
import {useContainer} from '../../core/containers'
import {markType} from '../../core/goods/markType'
import {noteGoodsError} from '../../core/goods/noteGoodsError'
import {type BuyInfo, type BuyType, type Goods, PayType} from '../../core/goods/types'
import {createOrder, orderDowngrade} from '../../core/services/orders'
import {goodsTracking} from '../../core/track/goodsTracking'
import type {Device} from '../../core/types'
import {useOneAtATime} from '../buying/useOneAtATime'
import {useGoodsEngine} from '../engine/useGoodsEngine'
import {runPayment} from '../pay/order/runPayment'
import {type EntryRules, entryRules} from './entryRules'
import {appStoreOffer, orderRequest} from './orderRequest'
import {type OriginalPlan, resultOf} from './resultOf'
import {useLead} from './useLead'
import {useRefusals} from './useRefusals'

export interface EntryInfo extends Omit<EntryRules, 'iosGradeModifyType'> {
  screenName: string
  enter_from: string
  /** The promotion that led here comes first. */
  scene?: readonly string[] | undefined
  /** What the server had recommended on this page. */
  strategyUids?: readonly unknown[]
  originalGoodsInfo?: OriginalPlan
  /** Paid, the user lands in the plug-in of the AI insight. */
  isForceToAiPayCheckResult?: boolean
  serviceStatus?: string
  loadingPageId?: string
}

interface Attempt {
  goods: Goods
  devices: Device[]
  buyType: BuyType
  /** Empty for a change that costs nothing now. */
  payAppId: string
  /** The question that the user has just answered with yes. */
  continuePayType?: string | undefined
  /** All that this bar has asked so far, the last first. */
  hasCheckedTypes: string[]
}

/** What a page's own check says of a purchase. */
export interface PreCheckAnswer {
  isVerifyPassed: boolean
  /** The notice that says what is wrong; the check's name; whether a yes goes on buying. */
  modalInfo?: ModalRequest
  verifyType?: string
  isCanContibue?: boolean
}

export interface Checkout {
  buyInfo: BuyInfo
  devices: Device[]
  disabled?: boolean | undefined
  /** Asked before each order. */
  preCheck?(attempt: Attempt): Promise<PreCheckAnswer>
  /** Told after a failed order, payment or change. */
  onPayError?(failure: {err: unknown; buyType: BuyType}): void
  entryInfo: EntryInfo
  /** The bar stands in a sheet, which waits with it. */
  isInSheet?: boolean
}

const insightPage = {moduleKey: 'ai-insight', moduleName: 'AIInsightIndex'}
const optionClicked: Record<string, string> = {
  [PayType.PAYPAL_PAY]: 'vPaypalSubscribe',
  [PayType.STRIPE_PAY]: 'vStripeSubscribe',
  [PayType.APPLE_PAY]: 'vApplepaySubscribe',
}
const TERMS = 'notCheckProtocol'
/** Pays nothing: the plan changes at its end. */
const NOTHING = ''

/** Sells what the page has chosen: asks for the terms, orders once, has it paid, and says what stands in the way. */
export function useCheckout({buyInfo, devices, disabled, preCheck, onPayError, entryInfo, isInSheet}: Checkout) {
  const engine = useGoodsEngine()
  const container = useContainer()
  const lead = useLead()
  const once = useOneAtATime()
  const [isAgreed, setAgreed] = useState(false)
  const [asked, setAsked] = useState<string[]>([])
  /** The way to pay that waits for the terms, or for the answer to the page's own notice. */
  const [waiting, setWaiting] = useState<{payAppId: string; check?: PreCheckAnswer}>()
  const {screenName, enter_from, originalGoodsInfo} = entryInfo
  const {goods, buyType, priceInfo, modifyGoodsInfo, iosGradeModifyType} = buyInfo
  const chargeType = goods?.goodsType ?? engine.chargeType
  const refusals = useRefusals({buyInfo, devices, chargeType})
  const seen = {screenName, enter_from, deviceInfo: engine.entryDevice}
  const clicked = (elementID: string, OptionName?: string) =>
    goodsTracking.sendScreenClick({...seen, elementID, OptionName, serviceType: chargeType})
  const note = (type: string, failure: unknown, details: object) =>
    noteGoodsError(type, 'BuyEnterOversea', failure, {screenName, ...details})

  const tapped = (goods: Goods, payAppId: string) =>
    payAppId === NOTHING
      ? clicked('vModifyPlanSelectPlan_pay')
      : goodsTracking.sendPayClick({
          ...seen,
          goods,
          payType: payAppId,
          finnalPrice: priceInfo.finalPrice,
          loadingPageId: entryInfo.loadingPageId,
          markType: markType(goods),
          portraitList: goods.labelGroupId === undefined ? [] : [String(goods.labelGroupId)],
        })

  /** Buys or changes the plan, unless something has to be asked first. `passed`: what the user has just said yes to. */
  async function attempt(payAppId: string, passed?: string) {
    if (disabled || !goods) return
    tapped(goods, payAppId)
    if (!passed && !isAgreed) {
      setAsked([TERMS, ...asked])
      setWaiting({payAppId})
      note('Cloud service agreement not accepted', undefined, {
        requestParam: {payAppId, otherProps: {}},
        payment_step: 'payment_click',
        payment_error: 'payment_click_protocol',
        v_screen_name: screenName,
        rn_version: buildInfo.version,
      })
      return
    }
    const check = await preCheck?.({
      goods,
      devices,
      buyType,
      payAppId,
      continuePayType: passed,
      hasCheckedTypes: asked,
    })
    if (check && !check.isVerifyPassed) {
      setAsked([check.verifyType ?? '', ...asked])
      setWaiting({payAppId, check})
      note('Pre-payment category custom validation failed', undefined, {preCheckResult: check})
      return
    }
    engine.loading('normal', isInSheet)
    try {
      await (payAppId === NOTHING ? submitChange(goods) : orderAndPay(goods, payAppId))
    } catch (err) {
      const isChange = payAppId === NOTHING
      note(isChange ? 'Downgrade with residual value failed' : 'Create order or payment failed', err, {
        requestParam: {payAppId, goodsId: goods.goodsId, buyType, modifyGoodsInfo},
      })
      onPayError?.({err, buyType})
      await refusals.explain(err)
    } finally {
      engine.loading(false)
    }
  }

  async function orderAndPay(goods: Goods, payAppId: string) {
    if (await openLastPurchase()) return
    const {payTypes: _offered, ...rules} = entryRules({...entryInfo, iosGradeModifyType})
    const phone = await askAppStore({otherPay: Boolean(rules.authorityList)})
    const appBundleId = appStoreOffer(goods, phone) && (await getAppBundleId())?.bundleId
    if (entryInfo.strategyUids?.length) {
      const [{deviceId: device_code, productId: pid} = {} as Partial<Device>] = devices
      goodsTracking.sendAirecClick({v_strategy_uid: entryInfo.strategyUids, device_code, pid})
    }
    const order = await createOrder(
      orderRequest(
        {buyInfo: {...buyInfo, goods}, devices, payAppId, promoteScene: entryInfo.scene?.[0], rules},
        {...phone, appBundleId},
      ),
    )
    if (!order?.orderNo) throw new Error('The server created no order')

    engine.loading(payAppId === PayType.APPLE_PAY ? 'applePay' : 'normal', isInSheet)
    const option = optionClicked[payAppId]
    if (option) clicked(buyType === 'buy' ? 'vPackageGoods_Submit' : 'vUpgradePlanSelectPlan_pay', option)
    const operateNo = iosGradeModifyType && modifyGoodsInfo?.orderNo
    const {PayCheckResult} = engine.routes
    const [resultPage, props] = entryInfo.isForceToAiPayCheckResult
      ? [insightPage, {routeName: 'PayCheckResult'}]
      : [PayCheckResult, PayCheckResult?.props]
    await runPayment(
      {
        order,
        payAppId,
        goods,
        screen: screenName,
        openPlan: strategyId => lead('StrategyDetail', {strategyId}),
        explainsRefusals: true,
        resultPage,
        payment: {...rules, operateNo},
        returnTo: {
          ...props,
          ...resultOf(buyInfo, goods, originalGoodsInfo),
          payOrderNo: order.orderNo,
          payAppId,
          operateNo,
        },
      },
      container,
    )
  }

  async function submitChange(goods: Goods) {
    await orderDowngrade({orderNo: modifyGoodsInfo?.orderNo ?? '', goodsId: goods.goodsId})
    lead('payResult', {...resultOf(buyInfo, goods, originalGoodsInfo), ...modifyGoodsInfo})
  }

  const pay = (payAppId: string, passed?: string) => void once(() => attempt(payAppId, passed))

  return {
    isAgreed,
    toggleTerms: () => setAgreed(!isAgreed),
    terms: {
      visible: waiting !== undefined && !waiting.check,
      onCancel: () => setWaiting(undefined),
      onConfirm() {
        if (!waiting) return
        setAgreed(true)
        setWaiting(undefined)
        pay(waiting.payAppId, TERMS)
        clicked('vAgreeAgreement')
      },
    },
    /** What the page's own check has found. */
    notice: waiting?.check && noticeOf(waiting.payAppId, waiting.check),
    refusal: refusals.dialog,
    pay,
    submit: () => pay(NOTHING),
    restore() {
      clicked('vPackageGoods_RestorePurchase')
      lead('AppleRestore')
    },
  }

  function noticeOf(payAppId: string, {modalInfo, verifyType, isCanContibue}: PreCheckAnswer): ModalRequest {
    return {
      ...modalInfo,
      visible: true,
      buttonDirection: 'Horizontal',
      onCancel() {
        modalInfo?.onCancel?.()
        setWaiting(undefined)
      },
      onConfirm() {
        modalInfo?.onConfirm?.()
        setWaiting(undefined)
        if (isCanContibue) pay(payAppId, verifyType)
      },
    }
  }
}
