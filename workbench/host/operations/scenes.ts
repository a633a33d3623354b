import {decodeRecord} from '../clientDescriptor'
import {readJson} from '../readCall'
import type {Fields} from '../types'
import {type Here, type Operation, Refused} from './types'

type Shortcut = Fields & {sceneId?: string; type?: string}

const place = {
  address: '12 Maple Street, Mapleton',
  latitude: '52.52',
  longitude: '13.40',
  radius: '200',
}

/** Voice shortcuts on the phone, keyed by scene ID or type. An event tells the plug-ins about each change. */
const shortcuts = new Map<string, Shortcut>()
const keyOf = ({sceneId, type}: Shortcut) => sceneId ?? type ?? ''

function keepShortcut(shortcut: Shortcut, {phone}: Here) {
  const operate = shortcuts.has(keyOf(shortcut)) ? 'edit' : 'add'
  shortcuts.set(keyOf(shortcut), {...shortcut, ext: readJson(shortcut.ext as string), exist: '1'})
  // Sent after the call has returned: on a real phone, the user confirms the shortcut in between.
  setTimeout(() => phone.send('smartScene', {type: 'siriShortcutChange', operate}), 100)
}

const findShortcuts: Operation = ({list}) => ({
  list: (readJson(list) as Shortcut[]).map(asked => ({...asked, exist: '0', ...shortcuts.get(keyOf(asked))})),
})

export const scenes: Record<string, Operation> = {
  'intelligent/updateGeofence': ({entityType}, {phone}) =>
    ask(phone, 'Choose a place', {entityType}, {[place.address]: {entityType, ...place}}),
  'intelligent/addSceneToSiri': keepShortcut,
  'intelligent/getSiriShortcut': findShortcuts,
  'widget/addSiriShortcut': keepShortcut,
  'widget/getSiriShortcut': findShortcuts,
  'media/linkageVideo': (params, {phone}) =>
    ask(phone, 'Viewing angle', params, {
      'Front door': {result: JSON.stringify({angle: 30, name: 'Front door'})},
      Garden: {result: JSON.stringify({angle: 120, name: 'Garden'})},
    }),
  'common/showGuideDialogView': ({guideContent}, {phone}) =>
    phone.state.settings.guides
      ? ask(phone, 'Feature guide', decodeRecord(guideContent), {
          'Show me': {showSuccess: '1', closeType: '1'},
          'Not now': {showSuccess: '1', closeType: '0'},
        })
      : {showSuccess: '0', closeType: '0'},
}

/** Shows a host page and resolves with the user's choice. Rejects if the page is closed without one. */
function ask(phone: Here['phone'], title: string, params: Fields, answers: Record<string, unknown>): Promise<unknown> {
  return new Promise((answer, refuse) => {
    const choices = Object.entries(answers).map(([label, result]) => ({
      label,
      choose() {
        answer(result)
        phone.close(page.key)
      },
    }))
    const page = phone.showHostPage(title, params, choices, () => refuse(new Refused('cancelled', -995)))
  })
}
