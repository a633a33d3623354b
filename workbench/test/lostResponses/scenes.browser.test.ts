import {HomeTab} from '@app/scenes/core/homeTab'
import {scenes} from '../../cloud/scenes/data/scenes'
import {getOffSwitchSelector} from './findVisible'
import {swipeToDelete} from './swipeToDelete'
import {testLostResponses} from './testLostResponses'
import type {LaunchArgs} from './types'

const home: LaunchArgs = ['scenes', 'Home', {subIndex: HomeTab.MyScenes}]
const schedulePage: LaunchArgs = ['scenes', 'ScheduleConfig', {scheduleId: '31', armName: 'Arm', disarmName: 'Disarm'}]
const goodNight = scenes.find(({name}) => name === 'Good night')

testLostResponses([
  {
    name: 'an automation switched off',
    method: 'iot.smart.SwitchAutomation',
    page: home,
    press: ['Person at door'],
    shows: getOffSwitchSelector('Person at door'),
  },
  {
    name: 'a scene deleted',
    method: 'iot.smart.DelSmartScene',
    page: home,
    press: [swipeToDelete('Movie'), 'Delete'],
    shows: 'Good night: Start',
    gone: 'Movie',
  },
  {
    name: 'a new scene',
    method: 'iot.smart.AddSmartScene',
    page: ['scenes', 'EditScene', {selectedSceneInfo: {...goodNight, id: 0, name: 'Evening'}}],
    // OK asks for the name of a new scene, and Done saves it.
    press: ['OK', 'Done'],
    again: ['OK', 'Done'],
    behind: home,
    shows: 'Evening',
  },
  {
    name: 'a changed scene',
    method: 'iot.smart.UpdateSmartScene',
    page: ['scenes', 'EditScene', {selectedSceneInfo: goodNight}],
    // Done only closes the sheet with the name, and OK saves the scene.
    press: ['Good night', 'Visitor', 'Done', 'OK'],
    again: ['OK'],
    behind: home,
    shows: 'Visitor',
    gone: 'Good night',
  },
  {
    name: 'a recommended automation',
    method: 'iot.smart.RecommendTemplateBuildScene',
    page: ['scenes', 'AutoDetailPage', {recommendSceneType: 10}],
    press: ['Back door sensor', 'Front door camera', 'OK'],
    again: ['OK'],
    behind: home,
    shows: 'role=switch[name="Door Sensor Recording"]',
  },
  {
    name: 'a run ended',
    method: 'iot.smart.StopSmartScene',
    page: ['scenes', 'ExecutionLog'],
    press: ['End the task', 'Terminate'],
    // Two tasks were running, so one button is left.
    shows: 'End the task',
  },
  {
    name: 'a log cleared',
    method: 'iot.smart.SmartSceneLogDelete',
    page: ['scenes', 'ExecutionLog'],
    press: ['Clear', 'Clear'],
    shows: 'No logs yet',
  },
  {
    name: 'a device disarmed',
    method: 'iot.smart.ToggleArmedDeviceState',
    edition: 'mainland',
    page: ['scenes', 'ArmedDeviceStatus'],
    press: ['Front door camera'],
    shows: getOffSwitchSelector('Front door camera'),
  },
  {
    name: 'the week plan switched off',
    method: 'iot.smart.SwitchArmedSchedule',
    edition: 'mainland',
    page: schedulePage,
    press: ['Schedule'],
    shows: getOffSwitchSelector('Schedule'),
  },
  {
    name: 'the week plan painted',
    method: 'iot.smart.UpdateArmedSchedule',
    edition: 'mainland',
    page: schedulePage,
    press: ['Add', 'Disarm', 'Mon', 'Save'],
    again: ['Save'],
    shows: 'role=button[name=/^Mon .* Disarm$/]',
  },
  {
    name: 'a scene added to the homepage',
    method: 'iot.smart.SortMixtureHome',
    page: ['scenes', 'HomeSceneSetting'],
    press: ['Panic button: Add', 'Save'],
    again: ['Save'],
    next: ['scenes', 'HomeSceneSetting'],
    shows: 'role=button[name="Panic button: Delete"]',
  },
])
