import type {ProjectType} from '@app/payment/core/types'
import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {ConfirmModal} from '../common/look/ConfirmModal'
import {PageFrame} from '../common/look/PageFrame'
import {getUserInfo} from '../core/bridge'
import {protectModuleConfig} from '../core/settings/config'
import {businessText} from '../core/texts/businessText'
import {anyServiceTracking} from '../core/track/anyServiceTracking'
import {useScreenParams} from '../core/useScreenParams'
import {PartnerRestoreBody} from './PartnerRestoreBody'
import {RestoreBody, type SignedInUser} from './RestoreBody'
import {useRestorePurchases} from './useRestorePurchases'

const screenName = 'vRestorePurchase'
const {v_service_type: chargeType} = protectModuleConfig

/** Screen for restoring App Store purchases whose plans are missing from the user's account. */
export function AppleRestore({projectType = 'Base'}: {projectType?: ProjectType}) {
  const {enter_from = ''} = useScreenParams<'AppleRestore'>()
  const {colors} = usePluginTheme()
  const {restore, isNothingFound, closeNotice} = useRestorePurchases()
  const [user, setUser] = useState<SignedInUser>({name: '', id: '', account: ''})

  useOnMount(() => {
    anyServiceTracking.sendScreenView({screenName, chargeType, enter_from, v_app_enter_from: enter_from})
    getUserInfo().then(({userName, userId, phone, email} = {}) => {
      setUser({name: parseString(userName), id: parseString(userId), account: parseString(phone || email)})
    }, reportError)
  })

  function handleRestorePress() {
    anyServiceTracking.sendScreenClick({elementId: 'vRestorePurchase_Restore', chargeType, v_screen_name: screenName})
    restore()
  }
  const isPartner = projectType === 'Kolvetra'
  const Body = isPartner ? PartnerRestoreBody : RestoreBody
  return (
    <PerformanceMeasureView screenName="vipStrategyAppleRestore" interactive>
      <PageFrame
        background={isPartner ? colors.c54 : colors.c43}
        header={<Header title={businessText('service_restore_purchase')} />}
        scroll={false}
      >
        <Body user={user} onRestore={handleRestorePress} />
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
