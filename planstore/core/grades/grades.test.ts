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

/** Brand name of the cloud service, which is part of some texts. */
const serviceName = 'virove dero'
/** Unknown grade that is also the name of a property of every object. */
const INHERITED_NAME = 'constructor'

const getFileName = (image?: {uri: string}) => image?.uri.split('/').at(-1)

test.each([
  ['a grade, whatever its case', 'ENTRY', 'Lite'],
  ['an unknown grade', INHERITED_NAME, 'Constructor'],
  ['a missing grade', undefined, ''],
])('returns a short name for %s', (_case, grade, expected) => {
  expect(shortGradeName(grade)).toBe(expected)
})

test.each([
  ['last', ['free', 'Starter', 'entry', 'Basic', 'plus', 'PRO', 'Gold']],
  ['first', ['Gold', 'free', 'Starter', 'entry', 'Basic', 'plus', 'PRO']],
] as const)('sorts grades from lowest to highest, with unknown ones %s', (unknownPosition, expected) => {
  const grades = ['Gold', 'PRO', 'free', 'Basic', 'entry', 'plus', 'Starter']
  grades.sort((a, b) => gradeRank(a, unknownPosition) - gradeRank(b, unknownPosition))
  expect(grades).toEqual(expected)
})

test.each([
  ['a grade', {chargeType: 'vipStrategy', grade: 'entry', tab: 'Lite', heading: `${serviceName} Lite`}],
  ['no plan', {chargeType: 'vipStrategy', grade: 'free', tab: 'No Plan', heading: 'Select Plan'}],
  ['AI insight', {chargeType: 'aiInsightStrategy', grade: 'Basic', tab: 'Basic', heading: 'AI Insight'}],
] as const)('names the tab and the heading for %s', (_case, {chargeType, grade, tab, heading}) => {
  expect(getGradeLook(chargeType, grade).levelText).toBe(tab)
  expect(gradeHeading(chargeType, grade)).toBe(heading)
})

test('returns the colors, gradients and images of a grade, whatever its case', () => {
  expect(WithTheme('PLUS')).toMatchObject({
    textColor: '#745421',
    strategyLabelColors: ['#F28D001A', '#F28D004D'],
    cardImage: {uri: 'https://front.example/webfrontstatic/70/protect-rn/app/Card_Plus_2x.png'},
  })
})

test.each([undefined, 'Gold', INHERITED_NAME])('returns the colors and images of Basic for the grade %s', grade => {
  expect(WithTheme(grade)).toEqual(WithTheme('basic'))
})

test("uses the edition's theme color for plans without a grade, but not for Basic", () => {
  const themeColor = '#123456'
  const halfTransparent = '80'
  setEdition({config: {themeColor}})
  expect(WithTheme('normal').strategyAccompany).toBe(themeColor + halfTransparent)
  expect(WithTheme('basic').goodsSelect).toBe('#3C7CE1')
})

test.each([
  ['bg_plus', 'bg_plus.png'],
  ['Bg_Entry_ActivatePlan_Choose', 'bg_selectplan_min.png'],
] as const)('finds the image %s in the file %s', (name, file) => {
  expect(getFileName(getImage(name))).toBe(file)
})

test('finds the icon of a benefit in the style of a grade, whatever its case', () => {
  expect(getFileName(getBenefitIcon('Plus', 'gifStrategy'))).toBe('plusEquityIcon_gifStrategy.png')
})

test('finds no benefit icon for a grade without icons', () => {
  expect(getBenefitIcon('starter', 'gifStrategy')).toBeUndefined()
})

test('finds the inspection icon as `inspection` for Plus, but only as `inspectionStrategy` for Pro', () => {
  expect(getFileName(getBenefitIcon('plus', 'inspection'))).toBe('plusEquityIcon_inspection.png')
  expect(getFileName(getBenefitIcon('pro', 'inspectionStrategy'))).toBe('Icon_Pro_inspection_2x.png')
  expect(getBenefitIcon('pro', 'inspection')).toBeUndefined()
})

test('finds the gift card icon for animated messages as `gifStrategy` for Plus, but as `messageGif` for Pro', () => {
  expect(getFileName(getGiftCardIcon('plus', 'gifStrategy'))).toBe('Icon_Plus_MessageGif_2x.png')
  expect(getFileName(getGiftCardIcon('pro', 'messageGif'))).toBe('icon_pro_messagegif_2x.png')
  expect(getGiftCardIcon('pro', 'gifStrategy')).toBeUndefined()
})

test('uses the icons of Basic on a gift card for an unknown grade', () => {
  expect(getFileName(getGiftCardIcon('gold', 'happyDay'))).toBe('Icon_Basic_HappyDay_2x.png')
})

test.each([
  ['of the grade', {image: 'sdCard', grade: 'Plus', file: 'icon_more_SDcard_plus.png'}],
  ['with a name of its own', {image: 'aiSceneAgent', grade: 'entry', file: 'icon_ai_scene_agent_lite.png'}],
  ['for a grade without one', {image: 'guanliye', grade: 'starter', file: 'bg_guanliye_basic_min.png'}],
  ['for a missing grade', {image: 'aiSceneAgent', grade: undefined, file: 'aiAgentSettingIcon.png'}],
  ['for an unknown grade', {image: 'storage', grade: INHERITED_NAME, file: 'icon_more_cloudstorage_basic.png'}],
] as const)('picks the image %s', (_case, {image, grade, file}) => {
  expect(getFileName(pickByGrade(image, grade))).toBe(file)
})
