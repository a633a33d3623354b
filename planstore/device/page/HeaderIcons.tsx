import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {getImage} from '../../core/images/getImage'
import {useNavigate} from '../../core/navigation'
import type {DeviceRef} from '../../core/types'
import type {ServicePage} from '../rules/buildServicePage'
import {getAiInsightTarget} from '../rules/hostTargets'

interface HeaderIconsProps {
  device: DeviceRef
  page: ServicePage
  isIspDev: boolean
  onClick(elementId: string): void
}

/** Header buttons that open the introduction and the settings of the service that the camera's plan belongs to. */
export function HeaderIcons({device, page, isIspDev, onClick}: HeaderIconsProps) {
  const {colors} = usePluginTheme()
  const go = useNavigate()
  const isInsight = page.displayGradeSource === 'aiInsight'

  function openIntroduction() {
    if (isInsight) go(getAiInsightTarget('Introduction', device))
    else go({route: 'vipStrategyServiceIntroduce', params: {...device, isShare: page.isShare}})
    onClick('vDeviceServiceManagement_IntroduceIcon')
  }
  function openSettings() {
    if (isInsight) go(getAiInsightTarget('Setting', device))
    else go({route: 'vipStrategySetting', params: {...device}, how: 'push'})
  }
  return (
    <View style={styles.row}>
      {!isIspDev && (
        <TouchableView
          elementId="vipStrategyServiceDetail_Introduce_Icon__b2104b"
          aria-label={t('service.introduce.title')}
          hitSlop={9}
          onPress={openIntroduction}
        >
          {isInsight ? (
            <PlanIcon name="icon_ai" size={26} />
          ) : (
            <FastImage source={getImage('gotoIcon')} style={styles.introduction} />
          )}
        </TouchableView>
      )}
      <TouchableView
        testID="setting"
        elementId="vipStrategyServiceDetail_skipsetting_441de5"
        aria-label={t('button.setting')}
        hitSlop={9}
        onPress={openSettings}
      >
        <PlanIcon name="common_icon_setting" size={26} color={colors.c213} />
      </TouchableView>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  introduction: {width: 26, height: 30},
})
