import {plugins as declared} from '../../tools/plugins.mjs'
import {buildFreePlanJson, floatCardJson, recommendationsJson} from '../host/pages/offerContents'

export interface PluginEntry {
  title: string
  load(): Promise<unknown>
  /** Whether all pages of the plug-in run in one JS context. */
  shared?: true
  /** Components of the plug-in, by registered name. */
  components: Record<string, ComponentEntry>
}

export interface ComponentEntry {
  title: string
  /** Launch parameters with sample data. */
  ext?: object
  /** Sample records that the component needs in the plug-in's storage, by key. */
  stored?: Record<string, object>
  /** Height in pixels, if the component is a view embedded in a page of the host app. */
  height?: number
  /** Whether the component is a popup above a page. */
  popup?: true
  /** Whether the component only opens a page of another plug-in. */
  opensOtherPlugin?: true
}

const media = '/webfrontstatic/media'
const getCameraParams = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera'})

/** The plug-ins that the phone can open, by module key. */
export const plugins: Record<string, PluginEntry> = {
  [declared.scenes.moduleKey]: {
    title: 'Smart scenes',
    load: () => import('@app/scenes/app/plugin'),
    components: {
      Home: {title: 'Scenes and automations'},
      Recommend: {title: 'Recommendations'},
      EditScene: {title: 'New scene'},
      ConditionSettings: {title: 'New automation'},
      SmartSceneSort: {title: 'Order of the scenes'},
      HomeSceneSetting: {title: 'Scenes on the home page'},
      ExecutionLog: {title: 'Log of runs'},
      DeviceSceneList: {title: 'Scenes of a device', ext: {deviceInfo: {deviceId: 'd1', productId: 'p-camera'}}},
      SceneSetting: {title: 'Recommended scene', ext: {recommendSceneType: 3}},
      AutoDetailPage: {title: 'Recommended automation', ext: {recommendSceneType: 10}},
      ValidityScope: {title: 'When an automation holds'},
      ActionConfig: {title: 'Home mode: actions', ext: {sceneId: '21', sceneName: 'Arm'}},
      ScheduleEnable: {title: 'Home mode: on or off'},
      ScheduleConfig: {title: 'Home mode: week', ext: {scheduleId: '31', armName: 'Arm', disarmName: 'Disarm'}},
      ArmedDeviceStatus: {title: 'Home mode: devices'},
      SceneSiriList: {title: 'Phone shortcuts for scenes'},
      SiriShortcutList: {title: 'Phone shortcuts'},
    },
  },
  [declared.agent.moduleKey]: {
    title: 'AI agent',
    load: () => import('@app/agent/app/plugin'),
    components: {
      MVAgentPage: {title: 'Chat'},
      AgentImagePage: {
        title: 'Pictures of an answer',
        ext: {outerImageURL: `${media}/camera.png`, outerImageUrls: [`${media}/camera.png`, `${media}/home-card.png`]},
      },
      AgentVideoPage: {title: 'Video of an answer', ext: {outerVideoURL: `${media}/sample.mp4`}},
      OpenFilePage: {
        title: 'File of an answer',
        ext: {openFileParams: {fileName: 'Quick guide.PDF', fileType: 'pdf', fileSize: 300_000}},
      },
    },
  },
  [declared.showcase.moduleKey]: {
    title: 'Product showcase',
    load: () => import('@app/showcase/app/plugin'),
    components: {
      HomeScreen: {title: 'Products'},
      ItemScreen: {title: 'A product', ext: {goodsId: '201'}},
      VideoScreen: {
        title: 'Films',
        stored: {
          video_list_entry: {
            videoUrl: '/webfrontstatic/showcase/202-landscape.mp4',
            currentTime: 0,
            isMuted: true,
            shouldSyncOnBack: false,
            productInfo: {
              productId: 202,
              videoMainTitle: 'Four-channel recorder',
              videoSubTitle: 'Keeps four cameras in view, and a month on its disk.',
              shareSwitch: 1,
              enjoySwitch: 1,
              enjoyNum: 616,
              enjoyFlag: 0,
            },
          },
        },
      },
    },
  },
  [declared.planstore.moduleKey]: {
    title: 'Plan store',
    load: () => import('@app/planstore/app/plugin'),
    shared: true,
    components: {
      vipStrategyGoods: {title: 'Plans to buy', ext: {...getCameraParams('c1'), enter_from: 'demo'}},
      vipStrategyIndex: {title: 'Plan hub'},
      vipStrategyServiceDetail: {title: "A camera's service", ext: getCameraParams('d1')},
      vipStrategyStrategyDetail: {title: 'A plan', ext: {strategyId: 501}},
      vipStrategyFreeStrategy: {title: 'Free plans', ext: getCameraParams('c3')},
      vipStrategyFreeStrategyResult: {title: 'A free plan has begun', ext: getCameraParams('c3')},
      vipStrategySetting: {title: "A camera's service settings", ext: getCameraParams('d1')},
      vipStrategyAIDetection: {title: 'What a camera detects', ext: getCameraParams('d1')},
      vipStrategyServiceIntroduce: {title: 'Introduction'},
      vipStrategyRenewInfo: {title: 'How a plan renews', ext: {strategyId: 501}},
      vipStrategyGiftStrategy: {title: 'A gifted plan', ext: {strategyId: 545}},
      vipStrategyPromotionPage: {title: 'A promotion', ext: {activitId: 'SPRING'}},
      vipStrategyPayResult: {title: 'Result of a payment', ext: {payOrderNo: '9001', payAppId: '2', result: 'fail'}},
      vipStrategyOrderList: {title: 'Orders', opensOtherPlugin: true},
      vipStrategyOrderDetail: {title: 'An order', ext: {orderNo: '9001'}, opensOtherPlugin: true},
      vipStrategyEquityCompare: {title: 'Comparison of benefits'},
    },
  },
  [declared.offers.moduleKey]: {
    title: 'Service offers',
    load: () => import('@app/offers/recommend/app/plugin'),
    shared: true,
    components: {
      AddServiceRecommendPage: {title: "A camera's services", ext: getCameraParams('d1')},
      AddServiceRecommendBannerNew: {title: 'Strip of the live view', height: 70, ext: getCameraParams('d1')},
      AddserviceRecommendBannerPro: {
        title: 'Strip of the professional live view',
        height: 70,
        ext: getCameraParams('d1'),
      },
      AddserviceRecommendListPro: {title: 'Tab of the professional live view', height: 500, ext: getCameraParams('d1')},
      AddServiceRecommendMiddle: {title: 'Strip of the doorbell', height: 70, ext: getCameraParams('d1')},
      CloudStorageEmpty: {title: 'Storage: cloud', height: 500, ext: getCameraParams('d1')},
      SDCardStorage: {title: 'Storage: snapshots', height: 500, ext: getCameraParams('d1')},
      ReplayCloudStorageEmpty: {title: 'Playback: cloud', height: 500, ext: getCameraParams('d1')},
      ReplaySDCardStorage: {title: 'Playback: snapshots', height: 500, ext: getCameraParams('d1')},
      PetCareReplayCloudStorageEmpty: {title: 'Playback: pet care', height: 500, ext: getCameraParams('c36')},
      PetCareServiceMiddle: {title: 'Strip for pets', height: 70, ext: getCameraParams('c36')},
      PetCareStorageManagementEmpty: {title: 'Storage: pet care', height: 500, ext: getCameraParams('c36')},
      AddServiceServiceListEntrance: {
        title: 'A line that recommends',
        height: 50,
        ext: {...getCameraParams('d1'), rnContent: recommendationsJson},
      },
      AddServiceServiceListCard: {
        title: 'A card that recommends',
        height: 150,
        ext: {...getCameraParams('d1'), rnContent: recommendationsJson},
      },
      AddServiceStrategyModal: {
        title: 'A free plan',
        popup: true,
        ext: {...getCameraParams('c25'), rnContent: buildFreePlanJson(getCameraParams('c25'))},
      },
      AddServiceAgentModal: {
        title: 'Body shapes',
        popup: true,
        ext: {...getCameraParams('d1'), rnContent: '{"popType":"enoughRecord"}'},
      },
      AddServiceFloatCard: {
        title: 'A card over the live view',
        height: 400,
        ext: {...getCameraParams('d1'), rnContent: floatCardJson},
      },
    },
  },
  [declared.myservices.moduleKey]: {
    title: 'My services',
    load: () => import('@app/offers/mine/app/plugin'),
    shared: true,
    components: {AddServiceRecommendFromMy: {title: "The user's services", height: 120}},
  },
  sample: {
    title: 'Sample',
    load: () => import('../sample/samplePlugin'),
    shared: true,
    components: {
      SamplePage: {title: 'A page with a second screen', ext: {name: '1'}},
      SampleStrip: {title: 'A strip on a page of the app', height: 64, ext: {name: 'A', deviceId: 'd1'}},
      SamplePopup: {title: 'A pop-up over a page', popup: true, ext: {deviceId: 'd1'}},
    },
  },
  serviceSample: {
    title: 'Service sample',
    load: () => import('../services/serviceSamplePlugin'),
    shared: true,
    components: {
      ServiceSample: {title: 'Account, cloud, pictures and links'},
      ServiceSampleStrip: {title: 'A strip for signed-in users', height: 56},
    },
  },
  payDesk: {
    title: 'Payments',
    load: () => import('../payment/payDeskPlugin'),
    shared: true,
    components: {
      PayDesk: {title: 'Every way to pay'},
      PayResult: {title: 'Result of the last payment'},
    },
  },
  workbench: {
    title: 'Workbench',
    load: () => import('../kits/kitsPlugin'),
    components: {Kits: {title: 'Components of the kits'}},
  },
}
