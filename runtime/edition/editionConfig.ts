type Flag = 'true' | 'false'
type YesNo = 'Y' | 'N'
/** Links by language code. "default" is used for all other languages. */
type LocalizedLink = Record<string, string>

interface Endpoint {
  type: string
  host: string
  /** One or more ports, separated by commas. */
  port: string
}

/** Settings that differ between editions of the app. They apply to all plug-ins. */
export interface EditionConfig {
  /**
   * Name of the brand. In lowercase and without spaces, it is also the URL scheme with which payments return to an OEM
   * app.
   */
  brandName: string
  /** Brand color, as #RRGGBB. */
  themeColor: string
  /** Whether gift cards are supported. Only OEM editions read this flag. */
  enabledPointCard: Flag
  /** Whether plans can be bought. Only OEM editions read this flag. */
  enabledSupportBuy: Flag
  /**
   * With `project`, forms the path of an OEM app's web payment page if the host doesn't return its URL:
   * `/webFront/<project>_<appCode>/oem-protect-buy/`.
   */
  appCode: string
  project: string
  /** Links to the terms of the cloud service. Required in OEM editions, where the link in the shop fails without them. */
  cloudStorageProtocol: LocalizedLink[]
  /** Whether smart scenes recommends scenes. Ignored if `isOEM` is "false". */
  smart_scenes_recommended: YesNo
  /** Whether scenes can move cameras without a product ID to a preset position. */
  smart_action_paas_ptz_linkage: YesNo

  /** Name of the cloud service. If unset, plug-ins use a default name. */
  cloudServiceName?: string
  /** Whether free plans are offered. Only OEM editions read this flag. */
  freeOrvelProtect?: Flag
  /**
   * Name of the view manager for the app's native view that decrypts images. The view takes `resizeMode` and the props
   * returned by `buildEncryptedImageProps` (`cloudSource` on Android, `source` on iOS), and calls `onLoad`.
   */
  pictureView?: string

  /** Folders of remote images on the front-end resource host. */
  sceneImageFolder: {oversea: string; mainland: string}
  showcaseImageFolder: string
  shopImageFolder: string
  serviceImageFolder: string
  /** Image host to use if the host app doesn't name one. */
  defaultFrontHost: string
  /** If the host app's image host is `test`, the showcase's UI kit loads its images from `functionTest` instead. */
  testFrontHosts: {test: string; functionTest: string}
  /** Hosts of the web page that shows a shared product video, `/orvelshop/productVideo`. */
  productPageHosts: {release: string; test: string}
  /** Hosts for the showcase's requests in the mainland edition. */
  mainlandRequestHosts: {release: string; functionTest: string; development: string}

  // No plug-in reads the settings below, so other editions can keep the default values.
  environment: string
  cardFontColor: string
  technicalEmail: string
  baseVersion: string
  hideMutiControl: Flag
  enabledCloudStorage: Flag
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
  smart_action_not_disturb: YesNo
  bluetooth_self_discovery: YesNo
  third_party_voice_door_custom: YesNo
  goodsCardType?: string
}

/** Plug-ins only use `front`. The other hosts are only part of `domainList`. */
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

/** Settings of the regional edition, which is the default. */
export const regionalEditionConfig: EditionConfig = {
  brandName: 'Orvel',
  themeColor: '#F18D00',
  enabledPointCard: 'false',
  enabledSupportBuy: 'false',
  appCode: 'orvel',
  project: 'orvel',
  cloudStorageProtocol: [],
  smart_scenes_recommended: 'Y',
  smart_action_paas_ptz_linkage: 'Y',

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

  // No plug-in reads the settings below.
  environment: '',
  cardFontColor: '#000000',
  technicalEmail: 'support@orvel.example',
  baseVersion: 'V10.0.0',
  hideMutiControl: 'true',
  enabledCloudStorage: 'false',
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
  smart_action_not_disturb: 'Y',
  bluetooth_self_discovery: 'N',
  third_party_voice_door_custom: 'N',
}
