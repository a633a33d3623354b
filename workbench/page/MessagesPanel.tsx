import {usePhoneState} from './usePhoneState'
import {phone} from './workbench'

/** Panel for sending the messages that a real host app sends by itself. */
export function MessagesPanel() {
  const families = usePhoneState('families')
  const send = (payload: object) => phone.send('smartScene', payload)
  const sendVolume = (currentVolume: number) =>
    phone.send('NATIVE_NOTICE', {action: 'volumeChange', userInfo: {currentVolume}})
  const sendState = (state: string) => phone.send('MVApplicationStateChange', {state})
  const messages = [
    ...families.map(({familyId, name, role}) => ({
      label: `Switch to family "${name}"`,
      act() {
        phone.set({family: familyId})
        send({type: 'FAMILY_CHANGE', familyId, role, name})
      },
    })),
    {label: 'Report changed scenes', act: () => send({type: 'FAMILY_REFRESH', smartType: 'scene'})},
    {label: 'Select first tab', act: () => send({type: 'tabChange', index: 0, subIndex: 0})},
    {label: 'Select second tab', act: () => send({type: 'tabChange', index: 0, subIndex: 1})},
    {label: 'Run scene 1 from widget', act: () => send({type: 'tabChange', subIndex: 1, from: 'widget', sceneId: '1'})},
    {label: 'Edit phone shortcut', act: () => send({type: 'siriShortcutChange', operate: 'edit'})},
    {label: 'Turn volume up', act: () => sendVolume(0.6)},
    {label: 'Mute volume', act: () => sendVolume(0)},
    {label: 'Move app to background', act: () => sendState('MVResignActiveNotification')},
    {label: 'Return app to foreground', act: () => sendState('MVBecomeActiveNotification')},
  ]
  return (
    <div className="scroll">
      <div className="group">
        <h2>Host app actions</h2>
        {messages.map(({label, act}) => (
          <button key={label} type="button" className="row" onClick={act}>
            {label}
          </button>
        ))}
      </div>
    </div>
  )
}
