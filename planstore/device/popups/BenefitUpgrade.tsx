import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button} from '@app/services/ui/Button'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {Spinner} from '@app/ui/Spinner'
import {useEffect, useEffectEvent, useState} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {Chevron} from '../../common/look/Chevron'
import {ImageSheet} from '../../common/look/ImageSheet'
import {getImage} from '../../core/images/getImage'
import {businessText} from '../../core/texts/businessText'
import {AutoHeightImage} from './AutoHeightImage'
import {type UpgradeQuery, useBenefitUpgrade} from './useBenefitUpgrade'

interface BenefitUpgradeProps extends UpgradeQuery {
  /** Called when the sheet opens, for analytics. */
  onShow(): void
  /** Called when the sheet's button is tapped, for analytics. */
  onTake(): void
}

/** Distance between the top of the sheet and its title. */
const TITLE_OFFSET = 25

/** Row that announces a free benefit upgrade, and the sheet that it opens. */
export function BenefitUpgrade({onShow, onTake, ...query}: BenefitUpgradeProps) {
  const {colors} = usePluginTheme()
  const screen = useWindowDimensions()
  // Without the margins (25) and the padding (40) of `ImageSheet`.
  const contentWidth = screen.width - 65
  // Keeps the images from filling the sheet on wide screens.
  const maxImageHeight = screen.height * 0.3
  const {upgrade, isOpen, isBusy, open, close, applyUpgrade} = useBenefitUpgrade(query)
  const [backdropHeight, setBackdropHeight] = useState(0)
  const isSheetVisible = isOpen && upgrade !== undefined
  const reportShown = useEffectEvent(() => onShow())
  useEffect(() => {
    if (isSheetVisible) reportShown()
  }, [isSheetVisible])
  if (!upgrade) return null

  return (
    <>
      <TouchableView elementId="vas_benefitUpgrade_enterClick_27d7h9" style={styles.enter} onPress={open}>
        <FastImage source={getImage('benefitUpgradeIcon')} style={styles.icon} />
        <AppText size={14} color={colors.c40} style={styles.tip}>
          {t('message_benefits_wait_upgraded_tip')}
        </AppText>
        <Chevron />
      </TouchableView>
      <ImageSheet
        visible={isOpen}
        maskClosable
        closeId="vas_benefitUpgrade_closeClick_37d7h9"
        onClose={close}
        backdrop={sheetWidth => (
          <AutoHeightImage
            uri={upgrade.backgroundImage}
            resizeMode="cover"
            width={sheetWidth}
            maxHeight={maxImageHeight}
            getHeight={setBackdropHeight}
          />
        )}
      >
        {/* Tall enough for the following content to start below the image, whose end side stays uncovered. */}
        <View style={{minHeight: backdropHeight - TITLE_OFFSET, marginEnd: contentWidth * 0.32}}>
          <AppText role="heading" size={20} color={colors.c40} numberOfLines={3} style={styles.title}>
            {upgrade.title}
          </AppText>
        </View>
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
          <AppText size={14} color={colors.c40}>
            {upgrade.text}
          </AppText>
          <AutoHeightImage
            uri={upgrade.benefitImage}
            resizeMode="contain"
            width={contentWidth}
            maxHeight={maxImageHeight}
            style={styles.benefitImage}
          />
          <AppText size={12} color={colors.c41}>
            {upgrade.benefitDescription}
          </AppText>
          <AppText size={12} color={colors.c41}>
            {upgrade.safetyNote}
          </AppText>
        </ScrollView>
        <Button
          elementId="vas_benefitUpgrade_upgrade_87d7h9"
          disabled={isBusy}
          onPress={() => {
            onTake()
            void applyUpgrade()
          }}
        >
          {businessText('cloud_free_upgrade_button')}
        </Button>
        {isBusy && (
          <View style={styles.busy}>
            <Spinner size={30} color={colors.c10} />
          </View>
        )}
      </ImageSheet>
    </>
  )
}

const styles = StyleSheet.create({
  enter: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 15},
  icon: {width: 18, height: 18},
  tip: {flex: 1},
  title: {fontWeight: 'bold'},
  scroll: {flexShrink: 1, flexGrow: 0},
  benefitImage: {marginVertical: 12, borderRadius: 10},
  busy: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
