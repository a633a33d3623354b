import {sampleCameras} from '../../cloud/household/sampleCameras'
import type {Phone} from '../createPhone'
import {type AppPage, getFullWidthRect} from './appPage'
import {type Camera, cameras} from './cameras'
import {buildFreePlanJson, floatCardJson, recommendationsJson} from './offerContents'

const module = 'AddserviceRecommend'

const isFrontDoor = ({ids}: Camera) => ids.deviceId === sampleCameras.frontDoor.deviceId
/** Cameras, starting with the one at the front door, which has several offers. */
const orderedCameras = [...cameras].sort((a, b) => Number(isFrontDoor(b)) - Number(isFrontDoor(a)))

const createNoticeSender = (type: string, visibilityField: string, show: boolean) => (phone: Phone, camera?: Camera) =>
  phone.send('ADD_SERVICE_NOTICE', {
    type,
    [visibilityField]: show,
    ...(type === 'AddServiceDeviceChange' && camera?.ids),
  })

/** Returns the buttons that send the host app's events to the views on a page. The last one also hides the views. */
const createNoticeButtons = (visibilityField: 'bannerShow' | 'tabShow'): AppPage['buttons'] => ({
  Refresh: createNoticeSender('AddServiceRecommendRefresh', visibilityField, true),
  'Change camera': createNoticeSender('AddServiceDeviceChange', visibilityField, true),
  'Change camera and hide views': createNoticeSender('AddServiceDeviceChange', visibilityField, false),
})

/** Pages of the host app that show service offers. */
export const offerPages: Record<string, AppPage> = {
  LiveView: {
    title: 'Live view',
    cameras: orderedCameras,
    views: [
      {module, component: 'AddServiceRecommendBannerNew', place: getFullWidthRect(150, 70)},
      {module, component: 'PetCareServiceMiddle', place: getFullWidthRect(225, 70)},
      {
        module,
        component: 'AddServiceServiceListEntrance',
        place: getFullWidthRect(300, 50),
        params: {rnContent: recommendationsJson},
      },
      {
        module,
        component: 'AddServiceServiceListCard',
        place: getFullWidthRect(355, 150),
        params: {rnContent: recommendationsJson},
      },
    ],
    buttons: {
      ...createNoticeButtons('bannerShow'),
      'Show free plan popup': (phone, camera) =>
        phone.openView(
          {module, component: 'AddServiceStrategyModal', params: {rnContent: buildFreePlanJson({...camera?.ids})}},
          camera,
        ),
      'Show floating card': (phone, camera) =>
        phone.openView(
          {
            module,
            component: 'AddServiceFloatCard',
            place: getFullWidthRect(120, 470),
            params: {rnContent: floatCardJson},
          },
          camera,
        ),
      'Show body shape popup': (phone, camera) =>
        phone.openView(
          {module, component: 'AddServiceAgentModal', params: {rnContent: '{"popType":"enoughRecord"}'}},
          camera,
        ),
    },
  },
  ProLiveView: {
    title: 'Professional live view',
    cameras: orderedCameras,
    views: [
      {module, component: 'AddserviceRecommendBannerPro', place: getFullWidthRect(150, 70)},
      {module, component: 'AddserviceRecommendListPro', place: getFullWidthRect(225, 440)},
    ],
    buttons: createNoticeButtons('tabShow'),
  },
  Doorbell: {
    title: 'Doorbell',
    cameras: orderedCameras,
    views: [{module, component: 'AddServiceRecommendMiddle', place: getFullWidthRect(160, 70)}],
  },
  Storage: {
    title: 'Storage',
    cameras: orderedCameras,
    views: [{module, component: 'CloudStorageEmpty', place: getFullWidthRect(150, 480)}],
    buttons: {
      'Show snapshots': (phone, camera) =>
        phone.openView({module, component: 'SDCardStorage', place: getFullWidthRect(150, 480)}, camera),
      'Show pet care': (phone, camera) =>
        phone.openView({module, component: 'PetCareStorageManagementEmpty', place: getFullWidthRect(150, 480)}, camera),
    },
  },
  Playback: {
    title: 'Playback',
    cameras: orderedCameras,
    views: [{module, component: 'ReplayCloudStorageEmpty', place: getFullWidthRect(150, 480)}],
  },
  Mine: {
    title: 'Profile',
    views: [{module: 'MyVasRecommend', component: 'AddServiceRecommendFromMy', place: getFullWidthRect(150, 120)}],
    buttons: {
      'Refresh services': phone => phone.send('ADD_SERVICE_NOTICE', {type: 'AddServiceRecommendFromMyRefresh'}),
    },
  },
}
