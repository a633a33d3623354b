import {createBridge} from '@app/runtime/bridge/hostBridge'
import {definePlugin} from '@app/runtime/plugin/definePlugin'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {AppText} from '@app/ui/AppText'

// What the engine costs by itself: the yardstick for how fast the plug-ins open.
definePlugin({
  moduleKey: 'empty',
  bundle: {name: 'empty', version: 'commitid'},
  components: {Empty: 'Empty'},
  routes: {Empty: async () => () => <AppText>Empty</AppText>},
  launchIn: 'route',
  store: createPluginStore({}, {key: 'empty', whitelist: []}),
  texts: {tables: {en: async () => ({translation: {}})}},
  theme: {mode: 'host'},
  exit: () => createBridge({style: 'component'})('rn/exitApp'),
  failure: () => null,
})
