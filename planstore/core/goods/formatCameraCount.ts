import {t} from '@app/runtime/i18n/t'

/** Formats a number of cameras: "1 camera", "4 cameras". */
export const formatCameraCount = (count: number | string): string =>
  Number(count) === 1
    ? t('vasGoods:good.model.deviceNumber.single')
    : t('vasGoods:good.model.deviceNumber.more', {param0: count})
