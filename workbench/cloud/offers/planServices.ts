import {grades} from '../planstore/data/benefits'
import type {Fields} from '../types'
import {aiInsight, benefits, eventSnapshots, getPlanStoreUrl, type Service} from './data/services'

/** Calls a method of the simulated plan store. */
export type PlanStoreCall = (method: string, data?: Fields) => Fields

const labels: Partial<Record<Service['status'], string>> = {
  using: 'In use',
  soonExpire: 'Expires soon',
  expired: 'Expired',
}

interface PlanServices {
  plan: Service
  /** AI insight, which is only available with a Plus plan that is in use. */
  insight?: Service
}

/** Returns the camera's cloud plan as a service, and AI insight if that is available. */
export function getPlanServices(device: Fields, callPlanStore: PlanStoreCall): PlanServices {
  const {strategyStatus, strategyList, aiInsightInfo} = callPlanStore('vas.protect.DeviceStrategyListNeutral', device)
  const [currentPlan] = strategyList as {grade: string}[]
  const level = grades.find(grade => grade.toLowerCase() === currentPlan?.grade) ?? 'Basic'
  const status = String(strategyStatus).replace('soonExpired', 'soonExpire') as Service['status']
  const isInUse = status === 'using' || status === 'soonExpire'
  const hasPlus = isInUse && level === 'Plus'
  const {canFree} = callPlanStore('vas.protect.MultiFreeStrategyDetail', device)
  const plan: Service = {
    kind: 'vipStrategy',
    name: `Cloud plan ${level}`,
    level,
    status,
    label: labels[status] ?? 'New',
    text: status === 'using' ? 'Your recordings are safe' : 'Keep your recordings for 30 days',
    link: getPlanStoreUrl(status === 'notExist' ? 'vipStrategyGoods' : 'vipStrategyServiceDetail'),
    freePlanUrl: canFree === true ? getPlanStoreUrl('vipStrategyFreeStrategy') : undefined,
    benefits: hasPlus ? benefits : undefined,
  }
  if (!hasPlus) return {plan}
  if (!aiInsightInfo) return {plan, insight: aiInsight}
  return {plan, insight: {...aiInsight, status: 'using', label: 'In use', freePlanUrl: undefined}}
}

/** Returns the services of the user's whole account, which My services shows. */
export function getUserServices(callPlanStore: PlanStoreCall): Fields[] {
  function countCoveredCameras(method: string): number {
    const {items} = callPlanStore(method, {limit: 100}) as {items: {bindDeviceNum: number}[]}
    return items.reduce((sum, {bindDeviceNum}) => sum + bindDeviceNum, 0)
  }
  const planCameras = countCoveredCameras('vas.protect.UserStrategyPageListFilter')
  const insightCameras = countCoveredCameras('vas.aiInsight.UserStrategyPageListFilter')
  return [
    {
      chargeType: 'vipStrategy',
      title: 'Cloud plan',
      desc: planCameras ? `Cameras covered: ${planCameras}` : 'Keep your recordings for 30 days',
      status: planCameras ? 'using' : 'notExist',
      hasFree: false,
      url: getPlanStoreUrl('vipStrategyIndex'),
    },
    {
      chargeType: aiInsight.kind,
      title: aiInsight.name,
      desc: insightCameras ? `Cameras covered: ${insightCameras}` : aiInsight.text,
      status: insightCameras ? 'using' : 'notExist',
      hasFree: !insightCameras,
      url: getPlanStoreUrl('vipStrategyServiceIntroduce'),
    },
    {
      chargeType: eventSnapshots.kind,
      title: eventSnapshots.name,
      desc: eventSnapshots.text,
      status: 'notExist',
      hasFree: true,
      url: eventSnapshots.link,
    },
  ]
}
