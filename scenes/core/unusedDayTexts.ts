import {createDayFormatters} from '@app/runtime/utils/unusedCronTexts'

// Formatters for repeated days that the scenes plug-in doesn't use yet.
export const {translateDevicesWeek, translateWeek, getWeekFromCron, getDeviceWeekFromCron} = createDayFormatters({
  day: name => `smart_scene_settings_period_${name}`,
  once: 'smart_scenes_custom_settings_schedule_once',
  everyDay: 'sweeper_clean_repeat_every_day',
})
