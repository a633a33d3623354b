import {reportError} from '@app/runtime/errors/reportError'
import {session} from '@app/runtime/session'
import type {Resources} from '../../shared/resourceColour'
import {dispatch, readStore} from './appModel'
import {getPromotionResources} from './services/offerServices'

const HOUR = 3_600_000
const MINUTE = 60_000

const none: Resources = {}
const keptEntry = () =>
  readStore().dataCacheOverSea.UserPromotionResourceList.find(({key}) => key === String(session.userId))

/** The looks of running promotions, as the phone kept them for this user. */
export const keptResources = (): Resources => keptEntry()?.resources ?? none

let asked: Promise<Resources> | undefined

/** The same, asked for anew when they are old. All views of a page ask once, and a failure leaves what is there. */
export function freshResources(): Promise<Resources> {
  const age = Date.now() - Number(keptEntry()?.updateTime ?? 0)
  if (age < (session.isTestHost ? MINUTE : HOUR)) return Promise.resolve(keptResources())
  asked ??= load().finally(() => {
    asked = undefined
  })
  return asked
}

async function load(): Promise<Resources> {
  const key = String(session.userId)
  try {
    const map = (await getPromotionResources({}))?.resourceMap
    if (typeof map === 'object' && map !== null)
      dispatch.dataCacheOverSea.keepResources({key, resources: map as Resources})
  } catch (failure) {
    reportError(failure)
  }
  return keptResources()
}
