import {handleLanguage} from '@app/runtime/i18n/handleLanguage'
import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'
import {readClientUA} from '@app/runtime/session'
import {createModel, type Models} from '@app/runtime/store/createModel'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {merge} from '@app/runtime/store/merge'
import type {ViewStyle} from 'react-native'
import {agentBundleConfig} from './config'

/** What an opener may hand over. */
export interface LaunchParams {
  /** Asked at once. */
  searchWord?: string
  /** "share": opened for a shared device. */
  shareStatus?: string
  /** The viewers' own, when they open as containers. */
  outerImageURL?: string
  outerImageUrls?: readonly string[]
  outerVideoURL?: string
  openFileParams?: unknown
  [field: string]: unknown
}

const initial = {
  extendParam: {} as LaunchParams,
  isRTL: false,
  /** Mirrors arrows and other pictures with a direction. */
  imageFlipStyle: {} as ViewStyle,
  /** Whether the app is in front, in the system's own words. */
  appPageState: 'MVBecomeActiveNotification',
  frontResourceHost: '',
}

/** From the host's records of the user, the sign-in, and the app and phone. */
interface StartFields {
  host: string
  username: string
  clientUA: string
  entryAddress: string
  offsetTime: number | string
  projectId: string
  appId: string
  appid: string
  clientVersion: string
  language: string
  userName: string
  nickName: string
  userId: string
}

/** Who uses the agent, in which language, and why it was opened. */
export type AppState = typeof initial & Partial<StartFields>
type Patch = Partial<AppState>

interface RootModel extends Models<RootModel> {
  app: typeof app
}

const mirrored: ViewStyle = {transform: [{rotateY: '180deg'}]}

function readDescriptor(clientUA: unknown): Patch {
  const {language = '', projectId, appId, appid, clientVersion} = readClientUA(clientUA)
  const isRTL = isRightToLeft()
  return {
    projectId,
    appId: appId as string | undefined,
    appid,
    clientVersion,
    language: handleLanguage(language),
    isRTL,
    imageFlipStyle: isRTL ? mirrored : {},
  }
}

const app = createModel<RootModel>()({
  state: initial as AppState,
  reducers: {update: merge<AppState>},
  effects: dispatch => ({
    async updateExtendParams(patch: Patch) {
      dispatch.app.update(patch)
    },
    async updateUserInfo(patch: Patch) {
      dispatch.app.update(patch)
    },
    /** Takes the host's sign-in record whole. */
    async updateAuthInfo(record: Patch) {
      dispatch.app.update(record.clientUA ? {...record, ...readDescriptor(record.clientUA)} : record)
    },
  }),
})

/** Nothing of it is written to storage: it holds the sign-in record. */
export const agentStore = createPluginStore<RootModel>({app}, {key: agentBundleConfig.moduleKey, whitelist: []})
export const {dispatch, readApp, useApp} = agentStore
