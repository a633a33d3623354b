import type {ProjectType} from '@app/payment/core/types'
import {reportError} from '@app/runtime/errors/reportError'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {text} from '@app/runtime/read/fields'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet} from 'react-native'
import {ConfirmModal} from '../common/look/ConfirmModal'
import {PageFrame} from '../common/look/PageFrame'
import {getUserInfo} from '../core/bridge'
import type {Routes} from '../core/routes'
import {protectModuleConfig} from '../core/settings/config'
import {businessText} from '../core/texts/businessText'
import {anyServiceTracking} from '../core/track/anyServiceTracking'
import {PartnerRestore} from './PartnerRestore'
import {RestoreBody, type SignedIn} from './RestoreBody'
import {useRestore} from './useRestore'

const screenName = 'vRestorePurchase'
const {v_service_type: chargeType} = protectModuleConfig

/** Screen that restores App Store purchases made on another phone or with another account. */
export function AppleRestore({projectType = 'Base'}: {projectType?: ProjectType}) {
  const {params: {enter_from = ''} = {}} = useRoute() as {params?: Routes['AppleRestore']}
  const {colors} = usePluginTheme()
  const {restore, isNothingFound, closeNotice} = useRestore()
  const [user, setUser] = useState<SignedIn>({name: '', id: '', account: ''})

  const opened = useEffectEvent(() => {
    anyServiceTracking.sendScreenView({screenName, chargeType, enter_from, v_app_enter_from: enter_from})
    getUserInfo().then(({userName, userId, phone, email} = {}) => {
      setUser({name: text(userName), id: text(userId), account: text(phone || email)})
    }, reportError)
  })
  useEffect(() => opened(), [])

  function press() {
    anyServiceTracking.sendScreenClick({elementId: 'vRestorePurchase_Restore', chargeType, v_screen_name: screenName})
    restore()
  }
  const isPartner = projectType === 'Kolvetra'
  const Body = isPartner ? PartnerRestore : RestoreBody
  return (
    <PerformanceMeasureView screenName="vipStrategyAppleRestore" interactive>
      <PageFrame
        background={isPartner ? colors.c54 : colors.c43}
        header={<Header title={businessText('service_restore_purchase')} />}
        scroll={false}
      >
        <Body user={user} onRestore={press} />
      </PageFrame>
      <ConfirmModal
        visible={isNothingFound}
        title={businessText('service_restore_purchase_fail_popup_title')}
        content={
          <AppText size={16} color={colors.c40} style={styles.notice}>
            {businessText('service_restore_purchase_fail_popup_txt')}
          </AppText>
        }
        conFirmText={businessText('common_confirm')}
        confirm_id="RestoreFail_Confirm_0aaokc"
        onConfrim={closeNotice}
        onClose={closeNotice}
      />
    </PerformanceMeasureView>
  )
}

const styles = StyleSheet.create({notice: {marginTop: 10, lineHeight: 24, textAlign: 'center'}})
