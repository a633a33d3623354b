import type {Phone} from '../createPhone'
import {type AppPage, fullWidth} from './appPage'
import {type Camera, cameras} from './cameras'
import {floatCard, freePlanFor, materials} from './offerContents'

const module = 'AddserviceRecommend'

/** Cameras with d1 first, which has the most to show. */
const ordered = [...cameras].sort((a, b) => Number(b.ids.deviceId === 'd1') - Number(a.ids.deviceId === 'd1'))

const notice = (type: string, shown: string, show: boolean) => (phone: Phone, camera?: Camera) =>
  phone.send('ADD_SERVICE_NOTICE', {type, [shown]: show, ...(type === 'AddServiceDeviceChange' && camera?.ids)})

/** Returns the buttons that send the host app's notices to the views on a page. The last one also hides the views. */
const notices = (shown: 'bannerShow' | 'tabShow'): AppPage['buttons'] => ({
  Refresh: notice('AddServiceRecommendRefresh', shown, true),
  'Change camera': notice('AddServiceDeviceChange', shown, true),
  'Change camera, hidden': notice('AddServiceDeviceChange', shown, false),
})

/** Pages of the host app that show service offers. */
export const offerPages: Record<string, AppPage> = {
  LiveView: {
    title: 'Live view',
    cameras: ordered,
    views: [
      {module, component: 'AddServiceRecommendBannerNew', place: fullWidth(150, 70)},
      {module, component: 'PetCareServiceMiddle', place: fullWidth(225, 70)},
      {module, component: 'AddServiceServiceListEntrance', place: fullWidth(300, 50), params: {rnContent: materials}},
      {module, component: 'AddServiceServiceListCard', place: fullWidth(355, 150), params: {rnContent: materials}},
    ],
    buttons: {
      ...notices('bannerShow'),
      'A free plan': (phone, camera) =>
        phone.openView(
          {module, component: 'AddServiceStrategyModal', params: {rnContent: freePlanFor({...camera?.ids})}},
          camera,
        ),
      'A card over the picture': (phone, camera) =>
        phone.openView(
          {module, component: 'AddServiceFloatCard', place: fullWidth(120, 470), params: {rnContent: floatCard}},
          camera,
        ),
      'Body shapes': (phone, camera) =>
        phone.openView(
          {module, component: 'AddServiceAgentModal', params: {rnContent: '{"popType":"enoughRecord"}'}},
          camera,
        ),
    },
  },
  ProLiveView: {
    title: 'Professional live view',
    cameras: ordered,
    views: [
      {module, component: 'AddserviceRecommendBannerPro', place: fullWidth(150, 70)},
      {module, component: 'AddserviceRecommendListPro', place: fullWidth(225, 440)},
    ],
    buttons: notices('tabShow'),
  },
  Doorbell: {
    title: 'Doorbell',
    cameras: ordered,
    views: [{module, component: 'AddServiceRecommendMiddle', place: fullWidth(160, 70)}],
  },
  Storage: {
    title: 'Storage',
    cameras: ordered,
    views: [{module, component: 'CloudStorageEmpty', place: fullWidth(150, 480)}],
    buttons: {
      Snapshots: (phone, camera) =>
        phone.openView({module, component: 'SDCardStorage', place: fullWidth(150, 480)}, camera),
      'Pet care': (phone, camera) =>
        phone.openView({module, component: 'PetCareStorageManagementEmpty', place: fullWidth(150, 480)}, camera),
    },
  },
  Playback: {
    title: 'Playback',
    cameras: ordered,
    views: [{module, component: 'ReplayCloudStorageEmpty', place: fullWidth(150, 480)}],
  },
  Mine: {
    title: 'Mine',
    views: [{module: 'MyVasRecommend', component: 'AddServiceRecommendFromMy', place: fullWidth(150, 120)}],
    buttons: {
      'Refresh the services': phone => phone.send('ADD_SERVICE_NOTICE', {type: 'AddServiceRecommendFromMyRefresh'}),
    },
  },
}
