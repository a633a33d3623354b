import {expect, test} from 'vitest'
import * as lKit from './lKit'

test('exports exactly its public names, including those that no plug-in uses yet', () => {
  expect(Object.keys(lKit).sort().join(' ')).toBe(
    'LActionSheet LAddressPicker LAdressPicker LAlertDialog LAvatar LButton LCheckBox LDatePickerView LDialog LFlex ' +
      'LImage LInput LInputNumber LLoading LModal LNavigationHeader LNumberText LPageControl LPasswordInput LPicker ' +
      'LPickerView LPopup LPopupInfo LPopupPicker LPortal LProvider LQrCode LScreen LSegment LSenTouchableView ' +
      'LShareModal LSwitch LText LToast LTouchableView LWheelPicker MaterialIndicator UIActivityIndicator',
  )
})
