/*
 * Builds the addresses of the kit's remote images from a host, a configured folder and a table of
 * file names. The host comes from the session, with a replacement for test users and a default if
 * there is none. Everything is computed anew on each call, from the session as it is then. No
 * React state is involved, so a later change of host doesn't cause a render by itself.
 */
import {edition} from '@app/runtime/edition/edition'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {session} from '@app/runtime/session'

const files = {
  defaultDeviceIcon: 'sharedetails_icon_defaultdevice.png',
  defaultUserIcon: 'sharedetails_icon_defaultuser.png',
  videoViewIcon: 'shared_icon_livevideo_h.png',
  videoControlIcon: 'shared_icon_controllivevideo_h.png',
  videoOpendoorIcon: 'deviceinfo_icon_opendoor.png',
  cloudRecordViewIcon: 'shared_icon_cloudrecording_h.png',
  deviceManagmentIcon: 'shared_icon_management_h.png',
  localRecordViewIcon: 'shared_icon_localrecording_h.png',
  messageViewIcon: 'shared_icon_alarmevents_h.png',
  cloudVideoViewIcon: 'shared_icon_cloudvideomanagement_h.png',
  linkedCotrolIcon: 'shared_icon_linkedcontrol_h.png',
  permissionBG: 'shared_shareddetailbg1.png',
  checkNormal: 'common_check_n.png',
  checkSelected: 'common_check_click.png',
  checkSelectedC: 'common_check_click_c.png',
  checkDisable: 'common_check_disable.png',
  buttonImage: 'buttonImage.png',
  defaultDeviceHub: 'defaultdevice_hub.png',
  defaultDevicePNG: 'defaultdevice.png',
  defaultNVR: 'defaultNVR.png',
  noUserWrap: 'noUserWrap.png',
  rightIcon: 'right.png',
  rightIcon2: 'common_icon_nextarrow@2x.png',
  delIcon: 'del.png',
  shareIcon: 'share_icon.png',
  shareUserIcon: 'share_user_icon.png',
  phoneIcon: 'signupwithbtn_phone@2x.png',
  emailIcon: 'signupwithbtn_email@2x.png',
  commonListiconEmpty: 'common_listicon_empty@3x.png',
  mobileCommonPicNousers: 'mobile_common_pic_nousers@3x.png',
  memberDefaultIcon: 'temporaryShare/avator_pic_nor@2x.png',
  commonDevicelistNvrfoldNew: 'temporaryShare/common_devicelist_nvrfold@2x-1667973824.png',
  commonDevicelistNvrunfoldNew: 'temporaryShare/common_devicelist_nvrunfold@2x-1667973824.png',
  commonListiconSharedicon3x: 'temporaryShare/common_listicon_sharedicon@3x.png',
  commonListiconGroupcontrol: 'temporaryShare/common_listicon_groupcontrol@2x.png',
  commonPicDevicedefault80: 'temporaryShare/common_pic_devicedefault_80@2x.png',
  checkboxIcon: 'temporaryShare/checkbox_small_n-1667024189.png',
  selectedboxIcon: 'temporaryShare/checkbox_small_seleted_icon.png',
  sharingIcon: 'temporaryShare/sharing_icon.png',
  invitingIcon: 'temporaryShare/inviting_icon.png',
  commonNavIconSelected: 'temporaryShare/common_nav_icon_selected@3x.png',
  commonNavIconSelectD: 'temporaryShare/common_nav_icon_select_d@3x.png',
  commonNavIconSelect: 'temporaryShare/common_nav_icon_select@3x.png',
  mobileCommonPicNodevice: 'temporaryShare/mobile_common_pic_nodevice@2x.png',
  checkboxSmallN: 'temporaryShare/checkbox_small_n@3x.png',
  offlineIcon: 'temporaryShare/offline_icon.png',
  commonBtnCheckbox: 'common_btn_checkbox2_h@3x.png',
  commonBtnCheckboxN: 'common_btn_checkbox2_n@3x.png',
}

type Images = Record<keyof typeof files, {uri: string}>

/** Returns the kit's remote images by name, in an array to destructure: `const [images] = useImages()`. */
export function useImages(): [Images] {
  // `frontResourceHost` has to be a string, since `includes` is called on it. It may be empty, in
  // which case `||` below falls back to `defaultFrontHost`.
  const {defaultFrontHost, testFrontHosts, showcaseImageFolder} = edition.config
  const {frontResourceHost} = session
  // Users of the test host get the images from the host for functional tests.
  const isTestHost = frontResourceHost.includes(testFrontHosts.test)
  const host = isTestHost ? testFrontHosts.functionTest : frontResourceHost
  // The parts are joined without adding a slash, so `showcaseImageFolder` has to end with one.
  // `delIcon`, for example, becomes the folder followed by `del.png`.
  const folder = toOrigin(host || defaultFrontHost) + showcaseImageFolder
  const images = Object.entries(files).map(([name, file]) => [name, {uri: folder + file}])
  // `Object.fromEntries` loses the literal key names, so the cast restores them. The object is new
  // on each call, so don't rely on its identity, for example in a dependency list.
  return [Object.fromEntries(images) as Images]
}
