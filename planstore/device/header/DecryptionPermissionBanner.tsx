import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {TouchableView} from '@app/services/ui/TouchableView'
import {Marquee} from '@app/ui/Marquee'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Chevron} from '../../common/look/Chevron'
import {getImage} from '../../core/images/getImage'
import {useDecryptionPermission} from './useDecryptionPermission'

/**
 * Banner for owners who withdrew the service's permission to read encrypted recordings, with a dialog to grant it
 * again. `needed` is true while a plan is active.
 */
export function DecryptionPermissionBanner({needed}: {needed: boolean}) {
  const {colors, isRTL} = usePluginTheme()
  const {isWithdrawn, grant} = useDecryptionPermission(needed)
  const [isAsking, setAsking] = useState(false)
  if (!needed || !isWithdrawn) return null

  function authorize() {
    // Close the dialog first, as it would hide the loading indicator.
    setAsking(false)
    void grant()
  }

  return (
    <>
      <TouchableView
        elementId="vipStrategyServiceDetail_cloudEncodeTips_ce1396"
        style={[styles.line, {backgroundColor: colors.c10_05}]}
        onPress={() => setAsking(true)}
      >
        <FastImage source={getImage('icon_tip')} style={styles.icon} />
        <Marquee size={14} color={colors.c40} rtl={isRTL}>
          {t('service_management_authorization_service_tips')}
        </Marquee>
        <Chevron size={21} color={colors.c10} />
      </TouchableView>
      <SimpleModal
        visible={isAsking}
        title={t('commont.tip.text')}
        // Explain the permission again, as the user may have refused it weeks ago.
        content={`${t('service_authorized_normal_use_popup')}\n\n${t('service_function_affected_shutdown_popup')}`}
        buttonDirection="Horizontal"
        buttons={{
          cancel: t('button.cancel'),
          confirm: t('homepage_thumbnails_authorize_button'),
          cancelElmentId: 'vipStrategyServiceDetail_cancelEncodeModel_8610d7',
          confirmElementId: 'vipStrategyServiceDetail_confirmEncodeModel_7f75ee',
        }}
        onCancel={() => setAsking(false)}
        onConfirm={authorize}
      />
    </>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40, paddingHorizontal: 15},
  icon: {width: 20, height: 20},
})
