import {createDayFormatters} from '@app/runtime/utils/cronTexts'

export const {translateDevicesWeek, translateWeek, getWeekFromCron, getDeviceWeekFromCron} = createDayFormatters({
  day: name => `device_manager_${name}`,
  once: 'timing_once',
  everyDay: 'device_manager_everyday',
})
