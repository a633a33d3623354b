import {type AppPage, getFullWidthRect} from './appPage'
import {cameras} from './cameras'

const module = 'sample'

export const samplePages: Record<string, AppPage> = {
  ServiceCamera: {
    title: 'Camera with service',
    cameras,
    views: [{module: 'serviceSample', component: 'ServiceSampleEmbeddedView', place: getFullWidthRect(160, 56)}],
    buttons: {
      'Open service page': phone => void phone.open({module: 'serviceSample', component: 'ServiceSample'}),
    },
  },
  SampleCamera: {
    title: 'Camera with samples',
    cameras,
    views: [
      {module, component: 'SampleEmbeddedView', place: getFullWidthRect(160, 64), params: {name: 'A'}},
      {module, component: 'SampleEmbeddedView', place: getFullWidthRect(300, 64), params: {name: 'B'}},
    ],
    buttons: {
      'Send camera to views': (phone, camera) =>
        phone.send('ADD_SERVICE_NOTICE', {type: 'AddServiceDeviceChange', ...camera?.ids}),
      'Show card above page': (phone, camera) =>
        phone.openView(
          {
            module,
            component: 'SampleEmbeddedView',
            place: {left: 20, top: 190, width: 350, height: 140},
            params: {name: 'C'},
          },
          camera,
        ),
      'Show popup': (phone, camera) => phone.openView({module, component: 'SamplePopup'}, camera),
    },
  },
}
