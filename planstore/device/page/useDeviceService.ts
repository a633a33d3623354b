import {reportError} from '@app/runtime/errors/reportError'
import {useResume} from '@app/runtime/plugin/useResume'
import {useNewest} from '@app/runtime/screen/useNewest'
import {session} from '@app/runtime/session'
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react'
import {caches} from '../../core/caches'
import {enabledSupportBuy, isOEM, supportFree} from '../../core/editionSwitches'
import {useGo} from '../../core/go'
import {showLoading} from '../../core/loading'
import {records} from '../../core/records/fields'
import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {askDeviceStatus, askFreeInfo, GetDeviceInfoList} from '../../core/services/device'
import {UserAiInsightLanguageSet} from '../../core/services/resources'
import {useLoadReport} from '../../core/track/useLoadReport'
import type {DeviceRef} from '../../core/types'
import {supportToAiAgentSetting} from '../../core/versionGates'
import {benefitFlags} from './benefitFlags'
import {readFreeOffers} from './freeOffers'
import {answersOf, keptStatus} from './keptStatus'
import {aiActive} from './planActive'
import {
  askAgents,
  askCounts,
  askIsp,
  askOffers,
  askPicture,
  askReports,
  askRights,
  askShapes,
  askUpgrade,
} from './questions'
import {nothingKnown, type ServiceAnswers, servicePage} from './servicePage'
import {useAnswers} from './useAnswers'

/** The server doesn't know the scanned camera as the user's. */
const NOT_THE_USERS = 12100

interface ServiceQuery {
  device: DeviceRef
  enterFrom: string
  startTime?: number | undefined
}

/** All that a camera's page knows, asked anew whenever the user comes to it. */
export function useDeviceService({device, enterFrom, startTime}: ServiceQuery) {
  const isScanned = enterFrom.includes('scan')
  const [kept] = useState(() => (isScanned ? undefined : keptStatus(device)))
  const {answers, tell, ask} = useAnswers<ServiceAnswers>(() => ({...nothingKnown, ...(kept && answersOf(kept))}))
  const [isFresh, setFresh] = useState(false)
  const [hasFailed, setFailed] = useState(false)
  const asked = useRef('')
  const begin = useNewest()
  const go = useGo()
  const {ended} = useLoadReport({screen: 'vDeviceServiceManagement', startTime})
  const settings = {userId: session.userId, supportFree, enabledSupportBuy, agentSetting: supportToAiAgentSetting()}
  const page = servicePage(answers, settings)

  const showKept = useEffectEvent(() => {
    if (!kept) return
    ended(true, 'cache')
    // Whoever looks at an entry keeps it.
    caches.deviceStrategyStore.write(device, {data: kept.data})
  })
  useEffect(() => showKept(), [])

  /** What follows from the camera's plans. Plans that lead to the same questions ask them once. */
  function askAround(status: DeviceStrategyStatus) {
    const {DescriptiveAlert: hasAlerts, shapeDetection} = benefitFlags(status)
    const {isShare} = servicePage({...nothingKnown, status}, settings)
    const {strategyList, aiInsightInfo} = status
    const planId = strategyList[0]?.id ?? (aiActive(aiInsightInfo?.strategyStatus) ? '' : undefined)
    const questions = JSON.stringify([hasAlerts, shapeDetection, planId])
    if (questions === asked.current) return
    asked.current = questions
    void ask('counts', () => askCounts(device, hasAlerts))
    void ask('picture', () => askPicture(device, hasAlerts))
    if (settings.agentSetting && hasAlerts) void ask('agents', () => askAgents(device))
    if (settings.agentSetting && shapeDetection && !isShare) void ask('shapes', () => askShapes(device))
    if (planId !== undefined) void ask('rights', () => askRights(device, planId))
  }

  async function load() {
    const isNewest = begin()
    const hide = kept ? undefined : showLoading()
    setFailed(false)
    const [status, free, info] = await Promise.allSettled([
      askDeviceStatus(device, {enterFrom, humanActivity: true}),
      askFreeInfo(device, enterFrom),
      GetDeviceInfoList({deviceList: [device]}),
    ])
    hide?.()
    if (!isNewest()) return
    if (status.status === 'rejected') {
      ended(false)
      setFailed(true)
      if (isScanned && Number(Object(status.reason).code) === NOT_THE_USERS)
        go({route: 'vipStrategyMyServiceDetail', how: 'replace'})
      else reportError(status.reason)
      return
    }
    const fresh = readDeviceStatus(status.value)
    const offers = free.status === 'fulfilled' ? readFreeOffers(free.value) : undefined
    const known: Partial<ServiceAnswers> = {
      status: fresh,
      ...(offers && {free: offers, freeCard: offers.card}),
      ...(info.status === 'fulfilled' && {sdcardStatus: records(info.value.deviceList)[0]?.sdcardStatus}),
    }
    tell(known)
    setFresh(true)
    askAround(fresh)
    const {firstStrategy} = servicePage({...answers, ...known}, settings)
    caches.deviceStrategyStore.write(device, {data: status.value, firstStrategy})
    ended(true)
  }

  const start = useEffectEvent(() => {
    asked.current = ''
    if (answers.status) askAround(answers.status)
    if (isOEM) void ask('isp', () => askIsp(device))
    void load()
    void ask('offers', () => askOffers(device, 'level'))
    void ask('recommended', () => askOffers(device, 'serviceTime'))
    void ask('reports', () => askReports(device))
    void ask('upgrade', () => askUpgrade(device))
    UserAiInsightLanguageSet().catch(reportError)
  })
  useFocusEffect(useCallback(() => start(), []))
  // The user may have set up the agent meanwhile.
  useResume(() => page.showAgentGuide && void ask('agents', () => askAgents(device)))

  return {answers, page, isFresh, hasFailed, reload: load}
}

export type DeviceService = ReturnType<typeof useDeviceService>
