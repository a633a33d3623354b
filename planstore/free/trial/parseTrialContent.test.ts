import {expect, test} from 'vitest'
import {parseTrialContent} from './parseTrialContent'

const SKIP_BUTTON = 'vas_strategy_button_content_vipStrategy'
const IMAGES = 'vas_strategy_display_picture_vipStrategy'
const TITLES = 'vas_strategy_goods_title_vipStrategy'
const YEAR_POPUP_GROUP = 'vas_year_strategy_switch_pop_style_vipStrategy'

/** Creates the server's record of one piece of content. `items` are its parts by type, such as a text and an image. */
const createThing = (indexId: string, items: Record<string, string>) => ({
  indexId,
  thingItems: Object.entries(items).map(([thingType, content]) => ({thingType, content})),
})

/** Creates a response with the given content for each protocol. */
const createResponse = (thingsByProtocol: Record<string, object[]>) => ({
  list: [
    null,
    ...Object.entries(thingsByProtocol).map(([displayProtocol, thingList]) => ({displayProtocol, thingList})),
  ],
})

test('takes the text of the skip button from the first entry', () => {
  const response = createResponse({
    [SKIP_BUTTON]: [createThing('first', {text: 'Not now'}), createThing('second', {text: 'Later'})],
  })
  expect(parseTrialContent(response).skipText).toBe('Not now')
})

test("takes the user's test group for a popup from the last entry", () => {
  const response = createResponse({
    [YEAR_POPUP_GROUP]: [
      createThing('old', {interaction: 'old_group'}),
      createThing('new', {interaction: 'release_group'}),
    ],
  })
  expect(parseTrialContent(response)).toMatchObject({yearPopupGroup: 'release_group'})
})

test('splits the list of benefits that an image is for', () => {
  const response = createResponse({
    [IMAGES]: [createThing('image', {picture: 'a.png', rightInst: ' storage ,, alerts'})],
  })
  expect(parseTrialContent(response).images).toMatchObject([{icon: 'a.png', rightInstIds: ['storage', 'alerts']}])
})

test('lists the IDs of all content that is used, for analytics', () => {
  const response = createResponse({
    [TITLES]: [createThing('title', {text: 'Enjoy'})],
    [YEAR_POPUP_GROUP]: [createThing('group', {interaction: 'release_group'})],
    [SKIP_BUTTON]: [createThing('skip', {text: 'Not now'}), createThing('unusedSecondSkip', {text: 'Later'})],
    [IMAGES]: [createThing('image', {picture: 'a.png'}), createThing('unusedWithoutUrl', {rightInst: 'storage'})],
  })
  expect(parseTrialContent(response).contentIds).toEqual(['skip', 'image', 'title', 'group'])
})
