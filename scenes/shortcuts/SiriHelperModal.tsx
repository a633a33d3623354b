import {t} from '@app/runtime/i18n/t'
import {getCachedApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {GuideSheet} from '../common/page/GuideSheet'
import {sceneModuleConfig} from '../core/config'
import type {RemoteImageName} from '../core/imageNames'
import {getRemoteSourceUri} from '../core/images'

const getImages = (...names: RemoteImageName[]) => names.map(getRemoteSourceUri)
const elementIds = {next: 'SiriHelperModal_save_modal_7f2212e', close: 'SiriHelperModal_close_modal_76d9c3'}

/** Brand name that the guide uses for every OEM app, instead of the app's own name. */
const OEM_APP_NAME = 'virove dero'

/** Modal with a two-page introduction to Siri shortcuts. */
export function SiriHelperModal({visible, onClose}: {visible: boolean; onClose(): void}) {
  const {colors} = usePluginTheme()
  const appName = sceneModuleConfig.isOEM === 'true' ? OEM_APP_NAME : getCachedApplicationInfo().app_name
  const title = t('me_siri_shortcuts')
  return (
    <GuideSheet
      visible={visible}
      pages={[
        {
          title,
          images: getImages('me_work_with_siri_guide_a', 'me_work_with_siri_guide_b'),
          texts: [
            t('me_siri_shortcuts_first_guide_1'),
            t('me_siri_shortcuts_first_guide_2', {param0: appName, param1: t('widget_multiple_views_play')}),
          ],
        },
        {
          title,
          images: getImages('me_work_with_siri_guide_c', 'me_work_with_siri_guide_d'),
          texts: [t('me_siri_shortcuts_first_guide_3')],
          button: t('smart_recommendation_new_feature_guide_experience_button'),
        },
      ]}
      colors={{
        page: colors.c54,
        panel: colors.c43,
        title: colors.c40,
        text: colors.c41,
        brand: colors.c10,
        onBrand: colors.c107,
        dot: colors.c64,
      }}
      elementIds={elementIds}
      onClose={onClose}
    />
  )
}
