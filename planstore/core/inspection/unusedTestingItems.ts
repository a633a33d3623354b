/**
 * Solution for a problem that the inspection found. In its lines, `{key}` stands for a translation, "#" starts a
 * heading and "##" a step.
 */
export interface Solution {
  imgUrl: string
  /** Reference image that shows the correct view. */
  standardImgUrl?: string
  lines: string[]
}

export interface TestingItem {
  /** Translation keys of the states, starting with 0. */
  states: string[]
  /** Keys that replace those of some states in the mainland edition. */
  mainlandStates?: Record<number, string>
  icon: string
  title: string
  /** Solutions by state, for the mainland edition and the international edition. */
  solutions: Record<number, {mainland?: Solution; oversea?: Solution}>
}

const help = '**{inspection_after_sale_service_tips10}**'
const causes = '# {add_device_possible_causes_tips}'
const remedies = '# {inspection_solution_brightness_tips5}'
const remediesBelow = '#### {inspection_solution_brightness_tips5}'
const steps = (...keys: string[]) => keys.map(key => `## {${key}}`)
/** Adds a reference to customer service to the last step. */
const withHelp = (lines: string[]) => [...lines.slice(0, -1), `${lines.at(-1)}${help}`]
const forBothEditions = (solution: Solution) => ({mainland: solution, oversea: solution})
const noSolution = forBothEditions({imgUrl: '', lines: []})

const buildImageFaultSolutions = (imgUrl: string): TestingItem['solutions'] => ({
  1: {
    mainland: {
      imgUrl,
      lines: [
        remedies,
        ...withHelp(
          steps(
            'inspection_report_status_snow_tips1',
            'inspection_report_status_snow_tips2',
            'inspection_report_status_snow_tips3',
          ),
        ),
      ],
    },
    oversea: {
      imgUrl,
      lines: [remedies, '## 1、请更新设备固件版本到最新版本', '## 2、断电重启设备，再重置设备后再查看'],
    },
  },
})
const buildMainlandSolutions = (imgUrl: string, ...lines: string[]): TestingItem['solutions'] => ({
  1: {mainland: {imgUrl, lines: [remedies, ...withHelp(lines)]}},
})

const buildNetworkSolution = (heading: string, secondStep: string): Solution => ({
  imgUrl: '01pic_wangluoyichang-min.png',
  lines: [heading, ...steps('inspection.solution.network1', secondStep, 'inspection.solution.network3')],
})
const noStorage = '# {inspection.storage.resolved1}：'
const insertCard = ['## {inspection.storage.resolved2}', '### {inspection.storage.resolved.tip}']
const cloudRule = '## {guard_cloud_view_video_rule}'
const buildMisplacementSolutions = (imgUrl: string, middleStep: string): TestingItem['solutions'] => ({
  1: forBothEditions({
    imgUrl,
    standardImgUrl: 'pic_huamianzhedang_jizhuntu@2x.png',
    lines: [
      remedies,
      ...withHelp(steps('inspection_solution_shake2', middleStep, 'inspection_report_status_snow_tips3')),
    ],
  }),
})

/**
 * Returns the items that a camera inspection checks. With `withCloudLinks`, solutions for missing storage link to the
 * cloud plans in the mainland edition.
 */
export const getTestingItems = (withCloudLinks: boolean): Record<string, TestingItem> => ({
  devStatus: {
    states: ['inspection.device.status.online', 'inspection.device.status.unnormal'],
    icon: 'icon_advice',
    title: 'inspcetion.category.device',
    solutions: {1: noSolution},
  },
  networkStatus: {
    states: ['inspection.device.status.network', 'mobile_common_network_exception'],
    icon: 'icon_net',
    title: 'inspection.report.status.network',
    solutions: {
      1: {
        mainland: buildNetworkSolution('# {inspection.network.resolved}', 'inspection_solution_network2'),
        oversea: buildNetworkSolution('# {inspection.network.resolved}：', 'inspection.solution.network2'),
      },
    },
  },
  storage: {
    states: [
      'inspection.device.status.storage',
      'inspection.storage.resolved',
      'inspection.storage.resolved',
      'inspection.storage1.resolved',
    ],
    mainlandStates: {1: 'inspection.device.storage.discover', 3: 'cloud_pause_exception_toast'},
    icon: 'icon_cunchu',
    title: 'page.detection.left.status3',
    solutions: {
      1: {
        mainland: {
          imgUrl: '02pic_wucunchujiezhi-min.png',
          lines: [
            noStorage,
            withCloudLinks ? `${cloudRule} **[{guard_learn_more_button} > ]**` : cloudRule,
            '## {device_settings_insert_sd_card2}',
          ],
        },
        oversea: {imgUrl: '03pic_cunchujiezhiyichang-min.png', lines: [noStorage, ...insertCard]},
      },
      2: {
        mainland: {
          imgUrl: '03pic_cunchujiezhiyichang-min.png',
          lines: [
            noStorage,
            ...(withCloudLinks
              ? [`${cloudRule} **[{guard_learn_more_button} > ]**`, '## {inspection_storage_resolved_tip2}']
              : insertCard),
          ],
        },
        oversea: {imgUrl: '03pic_cunchujiezhiyichang-min.png', lines: [noStorage, ...insertCard]},
      },
      3: {
        mainland: {
          imgUrl: '14pic_yuncunchuzanting@2x.png',
          lines: [
            noStorage,
            '## {inspection.storage1.resolved1}',
            ...(withCloudLinks ? ['## **[{me_my_cloud} > ]**'] : []),
          ],
        },
        oversea: {
          imgUrl: '02pic_wucunchujiezhi-min.png',
          lines: [noStorage, '## {inspection.storage1.resolved1}', '## **[Orvel Protect {button.setting}> ]**'],
        },
      },
    },
  },
  videoNoise: {
    states: ['inspection.picture.status.unnoise', 'inspection.picture.status.noise'],
    icon: 'icon_zaodian',
    title: 'inspection.check.noise',
    solutions: buildImageFaultSolutions('13pic_zaodian@3x.png'),
  },
  snowflake: {
    states: ['inspection.picture.status.unsnow', 'inspection.picture.status.snow'],
    icon: 'icon_videosnowflake',
    title: 'inspection.check.snow',
    solutions: buildImageFaultSolutions('06pic_xuehua@3x.png'),
  },
  brightness: {
    states: ['', '', '', ''],
    icon: 'icon_brightness',
    title: 'guard_brightness_state',
    solutions: {1: noSolution},
  },
  videoShake: {
    states: ['inspection.picture.status.unshake', 'inspection.picture.status.shake'],
    icon: 'icon_doudong',
    title: 'inspection.check.shake',
    solutions: {
      1: {
        mainland: {
          imgUrl: '12pic_doudong@3x.png',
          lines: [remedies, ...withHelp(steps('inspection_solution_shake2', 'inspection_picture_status_color_tips9'))],
        },
        oversea: {imgUrl: '12pic_doudong@3x.png', lines: [remedies, ...steps('inspection_solution_shake2')]},
      },
    },
  },
  blackWhiteImage: {
    states: ['inspection.picture.status.unblack', 'inspection.picture.status.black'],
    icon: 'icon_heibaitu',
    title: 'inspection.check.black',
    solutions: buildImageFaultSolutions('11pic_heibai@3x.png'),
  },
  fringeInterference: {
    states: ['inspection.picture.status.unfringe', 'inspection.picture.status.fringe'],
    icon: 'icon_videostripe',
    title: 'inspection.check.fringe',
    solutions: {
      1: {
        mainland: {
          imgUrl: '05pic_youtiaowen.png',
          lines: [
            remedies,
            ...withHelp(
              steps(
                'inspection_solution_fringe_tips1',
                'inspection_solution_fringe_tips2',
                'inspection_solution_fringe_tips3',
                'inspection_solution_fringe_tips4',
                'inspection_solution_fringe_tips5',
                'inspection_solution_fringe_tips6',
              ),
            ),
          ],
        },
        oversea: {
          imgUrl: '05pic_youtiaowen.png',
          lines: [
            remedies,
            '## {inspection_solution_fringe_tips1}',
            '## {inspection_solution_fringe_tips2}(只适用于支持宽动态设备);',
          ],
        },
      },
    },
  },
  clarity: {
    states: ['inspection.picture.status.unclarity', 'inspection.picture.status.clarity'],
    mainlandStates: {1: 'cloud_blurred_image_toast'},
    icon: 'icon_videoblur',
    title: 'inspection.check.clarity',
    solutions: {
      1: {
        mainland: {
          imgUrl: '10pic_mohu@3x.png',
          lines: [
            causes,
            ...steps(
              'inspection_solution_clarity_tips1',
              'inspection_solution_clarity_tips2',
              'inspection_solution_clarity_tips3',
              'inspection_solution_clarity_tips4',
              'guard_quality_problem_summary_title5',
            ),
            remedies,
            ...steps(
              'inspection_solution_clarity_tips5',
              'inspection_solution_clarity_tips6',
              'inspection_solution_clarity_tips7',
            ),
            ...withHelp(steps('inspection_solution_brightness_tips9')),
          ],
        },
        oversea: {
          imgUrl: '10pic_mohu@3x.png',
          lines: [
            causes,
            ...steps(
              'inspection_solution_clarity_tips1',
              'inspection_solution_clarity_tips2',
              'inspection_solution_clarity_tips3',
            ),
            remedies,
            ...steps(
              'inspection_solution_clarity_tips5',
              'inspection_solution_clarity_tips6',
              'inspection_solution_clarity_tips7',
            ),
          ],
        },
      },
    },
  },
  videoColor: {
    states: ['inspection.picture.status.uncolor', 'inspection.picture.status.color'],
    icon: 'icon_colordeviation',
    title: 'inspection.check.color',
    solutions: {
      1: {
        mainland: {
          imgUrl: '07pic_pianse@3x.png',
          lines: [
            '# {inspection_picture_status_color_tips1}',
            remediesBelow,
            ...steps('inspection_picture_status_color_tips2'),
            '# {inspection_picture_status_color_tips3}',
            ...steps('inspection_picture_status_color_tips4'),
            remediesBelow,
            ...steps('inspection_report_status_snow_tips1', 'inspection_picture_status_color_tips5'),
            '# {inspection_picture_status_color_tips6}',
            ...steps('inspection_picture_status_color_tips7'),
            remediesBelow,
            ...withHelp(steps('inspection_picture_status_color_tips8', 'inspection_picture_status_color_tips9')),
          ],
        },
        oversea: {
          imgUrl: '07pic_pianse@3x.png',
          lines: [
            '# {inspection_picture_status_color_tips1}',
            '## {inspection_solution_brightness_tips5}设备局部出现偏色，比如偏绿、偏红、偏黄等，可以检查下设备环境内有没有干扰光源，比如霓虹灯、彩灯、彩色玻璃等，移除干扰灯源或者调整镜头的角度',
          ],
        },
      },
    },
  },
  videoLoss: {
    states: ['inspection.picture.status.video', 'inspection.picture.status.unvideo'],
    icon: 'icon_shipinhuamian',
    title: 'device_video_state',
    solutions: {
      1: {
        mainland: {
          imgUrl: '8.png',
          lines: [...noImageLines, ...withHelp(steps('inspection_picture_status_unvideo_tips9'))],
        },
        oversea: {imgUrl: '8.png', lines: noImageLines},
      },
    },
  },
  screenShift: {
    states: ['page_screen_did_not_shift_label', 'page_screen_appears_shifted_title'],
    icon: 'icon_icon_pianyi',
    title: 'page_screen_offset_label',
    solutions: buildMisplacementSolutions('pic_huamianpianyi@2x.png', 'inspection_solution_shake_explain2'),
  },
  screenCover: {
    states: ['page_screen_not_obstructed_label', 'page_screen_appears_obstructed_title'],
    icon: 'icon_icon_zhedang',
    title: 'page_screen_obstruction_label',
    solutions: buildMisplacementSolutions('pic_huamianzhedang@2x.png', 'device_check_environment_resolved_explain'),
  },
  highBrightness: {
    states: ['inspection.picture.status.unbrightness', 'inspection.picture.status.brightness'],
    icon: 'icon_brightness',
    title: 'device_high_brightness_state',
    solutions: {
      1: {
        mainland: {
          imgUrl: '04pic_huamiantailiang@3x.png',
          lines: [
            causes,
            ...steps(
              'inspection_solution_brightness_tips1',
              'inspection_solution_brightness_tips2',
              'inspection_solution_brightness_tips3',
              'inspection_solution_brightness_tips4',
            ),
            remedies,
            ...withHelp(
              steps(
                'inspection_solution_brightness_tips6',
                'inspection_solution_brightness_tips7',
                'inspection_solution_brightness_tips8',
                'inspection_solution_brightness_tips9',
              ),
            ),
          ],
        },
        oversea: {
          imgUrl: '04pic_huamiantailiang@3x.png',
          lines: [
            causes,
            ...steps(
              'inspection_solution_brightness_tips1',
              'inspection_solution_brightness_tips2',
              'inspection_solution_brightness_tips3',
              'inspection_solution_brightness_tips4',
            ),
            remedies,
            ...steps('inspection_solution_brightness_tips6', 'inspection_solution_brightness_tips7'),
          ],
        },
      },
    },
  },
  lowBrightness: {
    states: ['inspection.picture.status.unbrightness2', 'inspection.picture.status.brightness2'],
    icon: 'icon_taian',
    title: 'device_low_brightness_state',
    solutions: {
      1: {
        mainland: {
          imgUrl: '09pic_taian@3x.png',
          lines: [
            causes,
            ...steps('inspection_picture_status_brightness2_tips1', 'inspection_picture_status_brightness2_tips2'),
            remedies,
            ...steps('inspection_picture_status_brightness2_tips3', 'inspection_picture_status_brightness2_tips4'),
            ...withHelp(steps('inspection_report_status_snow_tips3')),
          ],
        },
        oversea: {
          imgUrl: '09pic_taian@3x.png',
          lines: [
            causes,
            ...steps('inspection_picture_status_brightness2_tips1', 'inspection_picture_status_brightness2_tips2'),
            remedies,
            '## 夜视模式下检查镜头前是否有遮挡物或是否距离物体比较近，可清理一下镜头前遮挡或在该环境下调整下设备角度',
          ],
        },
      },
    },
  },
  deviceNoMsg: {
    states: ['device_alarm_message_normal_status', 'device_no_alarm_message_detected'],
    icon: 'icon_baojingxiaoxi',
    title: 'device_alarm_message_status',
    solutions: buildMainlandSolutions(
      '无告警消息解决方案.png',
      ...steps(
        'plan_video_no_change_advice',
        'report_deployment_settings_check_advice',
        'report_device_offline_network_issue_check_advice',
        'report_sd_card_storage_abnormality_detailed_advice',
        'report_cloud_storage_deletion_coverage_notice',
        'inspection_solution_fringe_tips6',
      ),
    ),
  },
  flowStatus: {
    states: ['play_adequate_traffic', 'service_insufficient_traffic_tip'],
    icon: 'icon_liuliangzhuangtai',
    title: 'service_traffic_management_state',
    solutions: buildMainlandSolutions(
      '流量不足-解决方案.png',
      '## {plan_device_data_usage_low_advice}**[{play_insufficient_trafficed_button}]**',
      '## {inspection_picture_status_color_tips9}',
    ),
  },
  batteryStatus: {
    states: ['device_battery_sufficient_status', 'device_battery_low_warning_status'],
    icon: 'icon_dianliangzhuangtai',
    title: 'device_battery_status',
    solutions: buildMainlandSolutions(
      '电量不足解决方案.png',
      ...steps('plan_battery_low_warning_advice', 'inspection_picture_status_color_tips9'),
    ),
  },
  firmwareVersion: {
    states: ['device_firmware_version_normal_status', 'device_firmware_version_low'],
    icon: 'icon_gujianbanben',
    title: 'device_firmware_version_status',
    solutions: buildMainlandSolutions(
      '固件版本过低解决方案.png',
      '## {plan_device_firmware_latest_advice}**[{homepage_ipc_update_notice_button}]**',
      '## {inspection_picture_status_color_tips9}',
    ),
  },
})

const noImageLines = [
  '# {inspection_picture_status_unvideo_tips1}',
  '#### {add_device_possible_causes_tips}',
  ...steps(
    'inspection_picture_status_unvideo_tips2',
    'inspection_picture_status_unvideo_tips3',
    'inspection_picture_status_unvideo_tips4',
    'guard_quality_problem_summary_title4',
  ),
  '# {guard_quality_problem_summary_title}',
  remediesBelow,
  ...steps(
    'inspection_picture_status_unvideo_tips5',
    'inspection_picture_status_unvideo_tips6',
    'inspection_picture_status_unvideo_tips7',
    'inspection_picture_status_unvideo_tips8',
  ),
]
