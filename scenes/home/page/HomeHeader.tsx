import {Header, Icon, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useBackGuard} from '@app/runtime/plugin/useBackGuard'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useApp} from '../../core/appModel'
import {checkCanEdit} from '../../core/checkCanEdit'
import {sceneModuleConfig} from '../../core/config'
import {isOpenedByAgent} from '../../core/isOpenedByAgent'
import {useIsSecondaryModule} from '../../core/isSecondaryModule'
import {openScreen} from '../../core/openScreen'
import type {SceneNavigation} from '../../core/routes'
import {useHasHome} from '../../core/screenFamily'
import {useGuideTarget} from '../guide/useGuideTarget'
import {AddSceneSheet} from '../list/AddSceneSheet'
import {FamilyPicker} from './FamilyPicker'
import {FamilyTitle} from './FamilyTitle'

const {moduleKey, executionLog} = sceneModuleConfig

/**
 * Header of the home screen with the current home's name, a menu for switching homes, and buttons for the log and a new
 * scene.
 */
export function HomeHeader({navigation}: {navigation: SceneNavigation}) {
  const {colors} = usePluginTheme()
  const hasHome = useHasHome()
  const role = useApp(app => app.role)
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  const isSecondary = useIsSecondaryModule()
  const isOverChat = useApp(isOpenedByAgent)
  // Otherwise, the screen is a tab of the host app and has nothing to go back to.
  const hasBack = isSecondary || isOverChat
  const [openMenu, setOpenMenu] = useState<'families' | 'add'>()
  const logGuideTarget = useGuideTarget(`${moduleKey}_home_logBtn_4a2b3c`)
  const addGuideTarget = useGuideTarget(`${moduleKey}_home_addBtn_as023i`)
  // Makes the phone's back button leave the screen, as the header's arrow does.
  useBackGuard(useLeave())

  const closeMenu = () => setOpenMenu(undefined)
  function openAddMenu() {
    if (checkCanEdit(role)) setOpenMenu('add')
  }
  return (
    <>
      <Header
        title={null}
        bgColor="transparent"
        noBack={!hasBack}
        leftImgStyle={imageFlipStyle}
        left={<FamilyTitle hasBack={hasBack} isOpen={openMenu === 'families'} onOpen={() => setOpenMenu('families')} />}
        right={
          <View style={styles.buttons}>
            <View {...logGuideTarget}>
              <TouchableView
                aria-label={t('smart_rules_action_log')}
                hitSlop={6}
                elementId="home_clickExecutionLog_1002"
                onPress={() => openScreen(navigation, executionLog)}
              >
                <Icon name="common_nav_log" size={32} color={colors.c40} />
              </TouchableView>
            </View>
            {hasHome && (
              <View {...addGuideTarget}>
                <TouchableView
                  throttle={false}
                  aria-label={t('scan_add')}
                  hitSlop={6}
                  elementId="home_clickSceneAdd_1003"
                  onPress={openAddMenu}
                >
                  <Icon name="common_nav_add" size={32} color={colors.c40} />
                </TouchableView>
              </View>
            )}
          </View>
        }
      />
      {openMenu === 'families' && <FamilyPicker onClose={closeMenu} />}
      {openMenu === 'add' && <AddSceneSheet navigation={navigation} onClose={closeMenu} />}
    </>
  )
}

const styles = StyleSheet.create({buttons: {flexDirection: 'row', gap: 12}})
