import {Text} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {applicationInfo} from '@app/runtime/phone/applicationInfo'
import {buildInfo} from '../../core/buildInfo'

/** Which build this is; only test versions of the app show it. */
export function BuildStamp() {
  const {colors} = useTheme()
  const {version, buildDate} = buildInfo
  if (Number(applicationInfo().testVersion) !== 1 || version === 'commitid') return null
  return (
    <Text size={10} color={colors.c41} style={{textAlign: 'center'}}>
      V{version}-{buildDate}
    </Text>
  )
}
