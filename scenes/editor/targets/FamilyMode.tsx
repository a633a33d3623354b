import {useApp} from '../../core/appModel'
import {getRemoteSourceUri} from '../../core/images'
import {formatFamilyName, getScreenFamily} from '../../core/screenFamily'
import {type HomeActionProps, HomeActionScreen} from './HomeActionScreen'

/** Screen for an action that changes the home mode. */
export function FamilyMode(props: HomeActionProps) {
  const title = useApp(app => formatFamilyName(getScreenFamily(app).familyName))
  return (
    <HomeActionScreen
      {...props}
      messageType="selectFamilyMode"
      subject={{title, icon: getRemoteSourceUri('smart_mode_home_mode_switch')}}
      setting="FAMILY_ARM"
      values={['away', 'home', 'disarmed']}
      elementId="custom_familyMode_0f2e9a"
      saveElementId="custom_familyModeSave_39e6d1"
    />
  )
}
