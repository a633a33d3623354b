import {usePhoneState} from './usePhoneState'
import {phone} from './workbench'

/** Panel for sending the messages that a real host app sends by itself. */
export function MessagesPanel() {
  const families = usePhoneState('families')
  const send = (payload: object) => () => phone.send('smartScene', payload)
  const sendVolume = (currentVolume: number) => () =>
    phone.send('NATIVE_NOTICE', {action: 'volumeChange', userInfo: {currentVolume}})
  const sendState = (state: string) => () => phone.send('MVApplicationStateChange', {state})
  const messages = [
    ...families.map(({familyId, name, role}) => ({
      label: `The family "${name}" was chosen`,
      act() {
        phone.set({family: familyId})
        phone.send('smartScene', {type: 'FAMILY_CHANGE', familyId, role, name})
      },
    })),
    {label: 'Scenes changed elsewhere', act: send({type: 'FAMILY_REFRESH', smartType: 'scene'})},
    {label: 'Show the first tab', act: send({type: 'tabChange', index: 0, subIndex: 0})},
    {label: 'Show the second tab', act: send({type: 'tabChange', index: 0, subIndex: 1})},
    {label: 'The widget runs scene 1', act: send({type: 'tabChange', from: 'widget', sceneId: '1'})},
    {label: 'A phone shortcut changed', act: send({type: 'siriShortcutChange', operate: 'edit'})},
    {label: 'The volume went up', act: sendVolume(0.6)},
    {label: 'The volume went off', act: sendVolume(0)},
    {label: 'The app went to the background', act: sendState('MVResignActiveNotification')},
    {label: 'The app is back in front', act: sendState('MVBecomeActiveNotification')},
  ]
  return (
    <div className="scroll">
      <div className="group">
        <h2>The app tells every open page</h2>
        {messages.map(({label, act}) => (
          <button key={label} type="button" className="row" onClick={act}>
            {label}
          </button>
        ))}
      </div>
    </div>
  )
}
