export interface PluginEntry {
  title: string
  load(): Promise<unknown>
  /** All its pages run in one script context. */
  shared?: true
  /** Registered names, each with what it opens. */
  components: Record<string, ComponentEntry>
}

export interface ComponentEntry {
  title: string
  /** Launch parameters that make the page worth a look. */
  ext?: object
}

const media = '/webfrontstatic/media'

/** The plug-ins that the phone can open, by module key. */
export const plugins: Record<string, PluginEntry> = {
  ZadudidarazUrede: {
    title: 'Smart scenes',
    load: () => import('@app/scenes/app/sceneBundleEntry'),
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
  ZUZedoz: {
    title: 'AI agent',
    load: () => import('@app/agent/app/agentPlugin'),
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
  workbench: {
    title: 'Workbench',
    load: () => import('../kits/kitsPlugin'),
    components: {Kits: {title: 'Components of the kits'}},
  },
}
