import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {setEdition} from '@app/workbench/test/setEdition'
import {beforeEach, expect, test} from 'vitest'
import {getImage} from '../images/getImage'
import {getBenefitIcon, getGiftCardIcon} from './getBenefitIcon'
import {getGradeLook} from './getGradeLook'
import {gradeHeading} from './gradeHeading'
import {gradeRank} from './grades'
import {pickByGrade} from './pickByGrade'
import {shortGradeName} from './shortGradeName'
import {WithTheme} from './WithTheme'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

test('returns the short names of grades', () => {
  expect(['ENTRY', 'starter', 'constructor', undefined].map(shortGradeName)).toEqual([
    'Lite',
    'Starter',
    'Constructor',
    '',
  ])
})

test('sorts grades from lowest to highest, with unknown ones last or first', () => {
  const sent = ['Gold', 'PRO', 'free', 'Basic', 'entry', 'plus', 'Starter']
  const ordered = (unknown?: 'first') =>
    [...sent].sort((a, b) => gradeRank(a, unknown) - gradeRank(b, unknown)).join(' ')
  expect(ordered()).toBe('free Starter entry Basic plus PRO Gold')
  expect(ordered('first')).toBe('Gold free Starter entry Basic plus PRO')
})

test.each([
  ['vipStrategy', 'entry', 'Lite', 'virove dero Lite'],
  ['vipStrategy', 'free', 'No Plan', 'Select Plan'],
  ['aiInsightStrategy', 'Basic', 'Basic', 'AI Insight'],
] as const)('names the tab and the plans of %s %s', (chargeType, grade, tab, heading) => {
  expect([getGradeLook(chargeType, grade).levelText, gradeHeading(chargeType, grade)]).toEqual([tab, heading])
})

test('returns the colors and images of a grade, or those of Basic for an unknown one', () => {
  const basic = WithTheme()
  expect(basic).toMatchObject({textColor: '#4D6182', strategyLabelColors: ['#3C7CE11A', '#3C7CE133']})
  expect(basic.cardImage.uri).toBe('https://front.example/webfrontstatic/70/protect-rn/app/Card_Basic_2x.png')
  expect(WithTheme('PRO').promotionButtonBg).toEqual(['#C76262', '#C76262'])
  expect([WithTheme('Gold'), WithTheme('toString')]).toEqual([basic, basic])

  setEdition({config: {themeColor: '#123456'}})
  expect([WithTheme('normal').strategyAccompany, WithTheme().goodsSelect]).toEqual(['#12345680', '#3C7CE1'])
})

test('finds images by name, and benefit icons by grade', () => {
  const fileOf = (source?: {uri: string}) => source?.uri.replace(/^.*\//, '')
  expect([getImage('bg_plus'), getImage('Bg_Entry_ActivatePlan_Choose')].map(fileOf)).toEqual([
    'bg_plus.png',
    'bg_selectplan_min.png',
  ])
  const icons = [
    ['Plus', 'inspection'],
    ['pro', 'inspectionStrategy'],
    ['pro', 'inspection'],
    ['starter', 'gifStrategy'],
  ].map(([grade = '', benefit]) => fileOf(getBenefitIcon(grade, benefit)))
  expect(icons).toEqual(['plusEquityIcon_inspection.png', 'Icon_Pro_inspection_2x.png', undefined, undefined])
  const onCards = [
    ['plus', 'gifStrategy'],
    ['pro', 'gifStrategy'],
    ['pro', 'messageGif'],
    ['gold', 'happyDay'],
  ].map(([grade = '', benefit = '']) => fileOf(getGiftCardIcon(grade, benefit)))
  expect(onCards).toEqual([
    'Icon_Plus_MessageGif_2x.png',
    undefined,
    'icon_pro_messagegif_2x.png',
    'Icon_Basic_HappyDay_2x.png',
  ])
})

test.each([
  ['sdCard', 'Plus', 'icon_more_SDcard_plus'],
  ['guanliye', 'starter', 'bg_guanliye_basic_min'],
  ['aiSceneAgent', undefined, 'aiAgentSettingIcon'],
  ['aiSceneAgent', 'entry', 'icon_ai_scene_agent_lite'],
  ['storage', 'constructor', 'icon_more_cloudstorage_basic'],
] as const)('the image for %s of a %s plan is %s', (image, grade, file) => {
  expect(pickByGrade(image, grade).uri).toContain(`/${file}.png`)
})
