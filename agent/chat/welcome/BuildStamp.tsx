import {Text} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {getCachedApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {buildInfo} from '../../core/buildInfo'

/** Version and date of the build, shown only in test versions of the app. */
export function BuildStamp() {
  const {colors} = useTheme()
  const {version, buildDate} = buildInfo
  if (Number(getCachedApplicationInfo().testVersion) !== 1 || version === 'commitid') return null
  return (
    <Text size={10} color={colors.c41} style={{textAlign: 'center'}}>
      V{version}-{buildDate}
    </Text>
  )
}
