import {expect, test} from 'vitest'
import {lKitIcons} from './LKitIcon'
import * as lKit from './lKit'

test('exports exactly its public names, including those that no plug-in uses yet', () => {
  expect(Object.keys(lKit).sort().join(' ')).toBe(
    'LActionSheet LAddressPicker LAdressPicker LAlertDialog LAvatar LButton LCarousel LCarouselPagination ' +
      'LCarouselParallaxImage LCarouselParallaxImageStatus LCheckBox LDatePickerView LDialog LFlex LImage LInput ' +
      'LInputNumber LLoading LModal LNavigationHeader LNumberText LPageControl LPasswordInput LPicker LPickerView ' +
      'LPopup LPopupInfo LPopupPicker LPortal LProvider LQrCode LScreen LSegment LSenTouchableView LShareModal ' +
      'LSwitch LText LToast LTouchableView LWheelPicker MaterialIndicator UIActivityIndicator',
  )
})

test('has exactly these icons, including those that no component uses yet', () => {
  expect(Object.keys(lKitIcons)).toEqual([
    'common_nav_back',
    'levro_common_btn_invisible_h',
    'iot_btn_delete',
    'levro_common_btn_visible_h',
    'OrderList_Arrow',
    'NavBar_Back',
    'stepper_minus',
    'stepper_plus',
    'checkbox_checked',
    'common_btn_checkbox_c-011',
    'checkbox_small_n',
    'levro_common_nav_cancel',
    'common_popover_cancel',
    'icon_input_delete',
    'icon_open_small',
    'icon_close_small',
    'levro_common_btn_checkbox_n',
  ])
})
