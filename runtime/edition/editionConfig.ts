type Flag = 'true' | 'false'
type YesNo = 'Y' | 'N'
/** Links by language word; "default" serves the rest. */
type LocalizedLink = Record<string, string>

interface Endpoint {
  type: string
  host: string
  /** One or several, separated by commas. */
  port: string
}

/** What distinguishes one edition of the app from another, for all plug-ins. */
export interface EditionConfig {
  environment: string
  cardFontColor: string
  brandName: string
  /** The brand's colour, as #RRGGBB. */
  themeColor: string
  technicalEmail: string
  /** Gift and point cards are offered. */
  enabledPointCard: Flag
  /** Plans can be bought. */
  enabledSupportBuy: Flag
  baseVersion: string
  hideMutiControl: Flag
  appCode: string
  project: string
  enabledCloudStorage: Flag
  /** The terms of the cloud service. */
  cloudStorageProtocol: LocalizedLink[]
  registerProtocol: LocalizedLink[]
  policyProtocol: LocalizedLink[]
  neutralApp: YesNo
  domainList: Endpoint[]
  appleClientId: string
  appleRedirectURI: string
  supportFacebookLogin: Flag
  supportAppleLogin: Flag
  faceBookAppId: string
  supportGoogleLogin: Flag
  googleClientId: string
  projectId: number
  appId: number
  rate_score: YesNo
  feedback: YesNo
  smart_algo_play: YesNo
  smart_scenes_recommended: YesNo
  smart_action_paas_ptz_linkage: YesNo
  smart_action_not_disturb: YesNo
  bluetooth_self_discovery: YesNo
  third_party_voice_door_custom: YesNo

  /** The cloud service's own name, where it has one. */
  cloudServiceName?: string
  /** Free plans are offered. */
  freeOrvelProtect?: Flag
  /** "card" lays goods out as cards. */
  goodsCardType?: string
  /**
   * The app's native view that decrypts pictures, by the name of its view manager. It takes `resizeMode` and what
   * `encryptedPicture` makes: `cloudSource` on Android, `source` on an iPhone. It tells `onLoad`.
   */
  pictureView?: string

  /** Folders of remote pictures on the host of front resources. */
  sceneImageFolder: {oversea: string; mainland: string}
  showcaseImageFolder: string
  shopImageFolder: string
  serviceImageFolder: string
  /** Serves pictures while the app names no host for them. */
  defaultFrontHost: string
  /** The showcase takes its kit's pictures from the second where the app names the first. */
  testFrontHosts: {test: string; functionTest: string}
  /** Serve the product pages that users share. */
  productPageHosts: {release: string; test: string}
  /** Answer the showcase in the mainland edition. */
  mainlandRequestHosts: {release: string; functionTest: string; development: string}
}

const hosts = {
  app: 'app.orvel.example',
  file: 'file.orvel.example',
  fileProxy: 'file-proxy.orvel.example',
  log: 'log.orvel.example',
  messages: 'mqtt.orvel.example',
  devices: 'iot.orvel.example',
  front: 'front.orvel.example',
}
const agreement = (page: string) => `https://${hosts.front}/h5-pexano-agreement/index.html/${page}?app=1`

/** The edition sold in this region. */
export const regionalEdition: EditionConfig = {
  environment: '',
  cardFontColor: '#000000',
  brandName: 'Orvel',
  themeColor: '#F18D00',
  technicalEmail: 'support@orvel.example',
  enabledPointCard: 'false',
  enabledSupportBuy: 'false',
  baseVersion: 'V10.0.0',
  hideMutiControl: 'true',
  appCode: 'orvel',
  project: 'orvel',
  enabledCloudStorage: 'false',
  cloudStorageProtocol: [],
  registerProtocol: [{default: agreement('RegistrationAgreement')}],
  policyProtocol: [{default: agreement('PrivacyPolicy')}],
  neutralApp: 'Y',
  domainList: [
    {type: 'file-proxy', host: hosts.fileProxy, port: '443'},
    {type: 'file', host: hosts.file, port: '443'},
    {type: 'logreport', host: hosts.log, port: '443'},
    {type: 'app', host: hosts.app, port: '443'},
    {type: 'logreport-v2', host: hosts.log, port: '443'},
    {type: 'tracelogreport-v2', host: hosts.log, port: '443'},
    {type: 'app-v2', host: hosts.app, port: '443'},
    {type: 'sslAddr', host: hosts.messages, port: '8883'},
    {type: 'tcpAddr', host: hosts.messages, port: '1883'},
    {type: 'mqttStream', host: hosts.messages, port: '8883'},
    {type: 'entryUrl', host: hosts.app, port: '443'},
    {type: 'iotEntryUrlV2', host: hosts.devices, port: '10001'},
    {type: 'regOrvelAddrPorts', host: hosts.devices, port: '10001,10080,28080,33702,48800,8683,9898'},
    {type: 'festatic', host: hosts.front, port: '443'},
  ],
  appleClientId: '',
  appleRedirectURI: '',
  supportFacebookLogin: 'false',
  supportAppleLogin: 'false',
  faceBookAppId: '',
  supportGoogleLogin: 'false',
  googleClientId: '',
  projectId: 168,
  appId: 507,
  rate_score: 'N',
  feedback: 'Y',
  smart_algo_play: 'N',
  smart_scenes_recommended: 'Y',
  smart_action_paas_ptz_linkage: 'Y',
  smart_action_not_disturb: 'Y',
  bluetooth_self_discovery: 'N',
  third_party_voice_door_custom: 'N',

  sceneImageFolder: {
    oversea: '/webfrontstatic/00000000000000000000000000000000_20230712/',
    mainland: '/webfrontstatic/00000000000000000000000000000000_20240118/',
  },
  showcaseImageFolder: '/webfrontstatic/00000000000000000000000000000000_20240808/',
  shopImageFolder: '/webfrontstatic/planstore_20251028/',
  serviceImageFolder: '/webfrontstatic/businessui_20240710/',
  defaultFrontHost: hosts.front,
  testFrontHosts: {test: 'front-test.orvel.example', functionTest: 'front-func.orvel.example'},
  productPageHosts: {release: 'shop.orvel.example', test: 'shop-test.orvel.example'},
  mainlandRequestHosts: {
    release: 'app-v2.orvel.example',
    functionTest: 'func-v2.orvel.example',
    development: 'dvl-v2.orvel.example',
  },
}
