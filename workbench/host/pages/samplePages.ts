import {type AppPage, getFullWidthRect} from './appPage'
import {cameras} from './cameras'

const module = 'sample'

export const samplePages: Record<string, AppPage> = {
  ServiceCamera: {
    title: 'Camera with a service strip',
    cameras,
    views: [{module: 'serviceSample', component: 'ServiceSampleStrip', place: getFullWidthRect(160, 56)}],
    buttons: {
      'Open the service page': phone => void phone.open({module: 'serviceSample', component: 'ServiceSample'}),
    },
  },
  SampleCamera: {
    title: 'Camera with samples',
    cameras,
    views: [
      {module, component: 'SampleStrip', place: getFullWidthRect(160, 64), params: {name: 'A'}},
      {module, component: 'SampleStrip', place: getFullWidthRect(300, 64), params: {name: 'B'}},
    ],
    buttons: {
      'Tell the views of this camera': (phone, camera) =>
        phone.send('ADD_SERVICE_NOTICE', {type: 'AddServiceDeviceChange', ...camera?.ids}),
      'Lay a card over the page': (phone, camera) =>
        phone.openView(
          {module, component: 'SampleStrip', place: {left: 20, top: 190, width: 350, height: 140}, params: {name: 'C'}},
          camera,
        ),
      'Show a pop-up': (phone, camera) => phone.openView({module, component: 'SamplePopup'}, camera),
    },
  },
}
