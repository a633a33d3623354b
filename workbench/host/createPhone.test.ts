import {expect, test, vi} from 'vitest'
import {createCloud} from '../cloud/createCloud'
import {parseUrlState} from '../page/parseUrlState'
import {createPhone} from './createPhone'
import {handleHostCall} from './handleHostCall'
import {getFullWidthRect} from './pages/appPage'

const createView = (module: string, component: string) => ({module, component, place: getFullWidthRect(100, 50)})

/**
 * Starts a phone with two plug-ins: "own" runs each container in its own JS context, and "shared" runs all of them in
 * one. The host app's pages contain one view of each plug-in.
 */
function startPhone(address = '') {
  const {answer, control} = createCloud()
  const phone = createPhone({
    user: 'ann',
    settings: parseUrlState(address).settings,
    cloud: {ask: async (user, method, data) => (await answer(user, method, data)).data, control},
    contextOf: (module, container) => ({own: container, shared: 'shared'})[module],
    appPage: (module, title) =>
      module === 'app' ? {title, views: [createView('shared', 'A'), createView('own', 'B')]} : undefined,
  })
  const events: [context: string, what: string, detail?: unknown][] = []

  function open(module: string, component: string) {
    phone.open({module, component})
    for (const {context} of phone.state.containers) if (context && !phone.components(context).length) connect(context)
  }
  const connect = (context: string) =>
    phone.connect(context, {
      components: ['A', 'B', 'C'],
      run: (_container, name) => events.push([context, `run ${name}`]),
      stop: () => events.push([context, 'stop']),
      showOnly() {},
      emit(event, json, form) {
        const payload = form === 'text' ? json : JSON.parse(json)
        const {moduleName, state} = Object(payload)
        events.push(state ? [context, `${moduleName} ${state.split('On')[1]}`] : [context, event, payload])
      },
      pressBack: () => false,
    })
  const ask = async (text: string) => JSON.parse(await handleHostCall(phone, phone.front()?.context ?? '', text))
  const takeEventNames = () => events.splice(0).map(([, what]) => what)
  return {phone, events, takeEventNames, open, ask}
}

test('pauses a covered container and resumes it once it is uncovered, but not when it first opens', async () => {
  const {open, takeEventNames, ask} = startPhone()
  open('own', 'A')
  open('own', 'B')
  expect(takeEventNames()).toEqual(['run A', 'A Pause', 'run B'])
  await ask('rn/exitApp')
  expect(takeEventNames()).toEqual(['stop', 'A Resume'])
})

test('opens and closes single containers in a shared JS context', async () => {
  const {phone, open, takeEventNames, ask} = startPhone()
  open('shared', 'A')
  open('shared', 'B')
  open('own', 'C')
  takeEventNames()
  await ask(`common/exitRnContainer?containerKey=${phone.state.containers[0]?.key}`)
  expect(takeEventNames()).toEqual(['stop'])
  phone.back()
  expect(takeEventNames()).toEqual(['stop', 'B Resume'])
  await ask('go/home?index=0')
  expect(phone.state.containers).toEqual([])
})

test('pauses and resumes views together with their host page, and can close a view alone', async () => {
  const {phone, open, takeEventNames, ask} = startPhone()
  open('app', 'Camera')
  expect(takeEventNames()).toEqual(['run A', 'run B'])
  await ask('common/pushLogin')
  expect(takeEventNames()).toEqual(['A Pause', 'B Pause'])
  phone.choose('Sign in as Robin')
  expect(takeEventNames()).toEqual(['A Resume', 'B Resume'])
  await ask(`common/exitRnContainer?containerKey=${phone.state.containers[1]?.key}`)
  expect(takeEventNames()).toEqual(['stop'])
  expect(phone.state.containers.map(({component}) => component)).toEqual(['Camera', 'B'])
  phone.back()
  expect(takeEventNames()).toEqual(['stop'])
  expect(phone.state.containers).toEqual([])
})

test('closes all containers for `go/home` without resuming any of them', async () => {
  const {open, takeEventNames, ask} = startPhone()
  for (const name of ['A', 'B', 'C']) open('own', name)
  takeEventNames()
  await ask('go/home')
  expect(takeEventNames()).toEqual(['stop', 'stop', 'stop'])
})

test.each([
  ['record', {type: 'x&y'}],
  ['text', '{"type":"x&y"}'],
  ['wrapped', {param: {type: 'x&y'}}],
])('sends a message in the form "%s" to every container, including its sender', async (form, payload) => {
  const {events, open, ask} = startPhone(`?messages=${form}`)
  open('own', 'A')
  open('own', 'B')
  events.splice(0)
  await ask(`rn/notice?eventType=smartScene&data=${encodeURIComponent('{"type":"x&y"}')}`)
  expect(events.map(([, ...message]) => message)).toEqual([
    ['smartScene', payload],
    ['smartScene', payload],
  ])
})

test('shows the parameters of an unavailable plug-in, and sends back the reply that the user chooses', async () => {
  const {phone, events, open, ask} = startPhone('?messages=record')
  open('own', 'A')
  await ask(`common/startModule?mk=P7-Middle&mn=P7&ext=${encodeURIComponent('{"deviceId":"d7","productId":"P7"}')}`)
  expect(phone.front()).toMatchObject({module: 'P7-Middle', params: {ext: '{"deviceId":"d7","productId":"P7"}'}})
  phone.choose('Clean the kitchen')
  expect(phone.front()?.component).toBe('A')
  const message = events.find(([, event]) => event === 'IOT_NOTICE')
  expect(message?.[2]).toMatchObject({messageType: 'smartScenePanel', deviceId: 'd7', productId: 'P7'})
})

test('answers, rejects and logs host calls', async () => {
  const {phone, ask} = startPhone('?family=1002')
  expect(await ask('deviceHome/getCurrentFamilyInfo')).toMatchObject({success: true, result: {role: 'member'}})
  expect(await ask('no/such?thing=1')).toEqual({success: false, msg: 'unknown operation no/such'})
  expect(await ask('device/getDeviceInfo?did=gone')).toMatchObject({success: false})
  phone.refuseNextCall({code: -995})
  expect(await ask('common/getUserInfo')).toMatchObject({success: false, code: -995})
  expect(phone.calls()).toMatchObject([
    {path: 'deviceHome/getCurrentFamilyInfo', success: true},
    {path: 'no/such', success: false},
    {path: 'device/getDeviceInfo', success: false},
    {path: 'common/getUserInfo', success: false},
  ])
  expect(phone.calls('no/such')).toMatchObject([{params: {thing: 1}}])
})

test('refuses to press a button that the page in front does not have', async () => {
  const {phone, ask} = startPhone()
  expect(() => phone.choose('Buy')).toThrow('no button "Buy" on the home screen')
  await ask('common/pushLogin')
  expect(() => phone.choose('Buy')).toThrow('no button "Buy" on "Sign in"')
})

test('can reject, ignore or delay single host operations, or corrupt their results', async () => {
  const {phone, ask} = startPhone()
  phone.host({
    'common/getUserInfo': 'refused',
    'common/host': 'silent',
    'common/getUserCanary': {delayMs: 20},
    '*': {odd: 'empty'},
  })
  const silent = vi.fn()
  void ask('common/host').then(silent)
  expect(await ask('common/getUserInfo')).toMatchObject({success: false})
  expect(await ask('common/getUserCanary')).toMatchObject({result: {newCanary: ''}})
  expect(await ask('common/getApplicationInfo')).toEqual({success: true, result: {}})
  phone.host()
  expect(await ask('common/getUserInfo')).toMatchObject({success: true})
  expect(silent).not.toHaveBeenCalled()
})

test('pauses the container in front while the user is in another app, then resumes it', async () => {
  const {phone, open, takeEventNames} = startPhone()
  open('own', 'A')
  takeEventNames()
  const back = phone.resume()
  expect(takeEventNames()).toEqual(['A Pause'])
  await back
  expect(takeEventNames()).toEqual(['A Resume'])
})
