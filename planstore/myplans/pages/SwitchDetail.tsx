import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {PageFrame} from '../../common/look/PageFrame'
import {getImage, type ImageName} from '../../core/images/getImage'
import {isOEM} from '../../core/settings/editionSwitches'
import {getServiceTitle} from '../../core/texts/getServiceTitle'

/** Screen that explains which camera settings AI detection depends on. */
export function SwitchDetail() {
  const {colors} = usePluginTheme()
  return (
    <PageFrame background={colors.c43} header={<Header title={getServiceTitle()} />}>
      <Title>{t('switchDetail.step.title')}</Title>
      <Step number={1} title={t('switchDetail.step.one')} text={t('switch.step.one.content')} />
      <Screenshot name={isOEM ? 'oem_Step1' : 'switchDetail_step1'} />
      <Step number={2} title={t('switchDetail.steps.two')} text={t('switch.step.two.content')} />
      <Caption>{t('switch.step.two.ImgContent.moreDevices')}</Caption>
      <Screenshot name={isOEM ? 'oem_Step2_MostDevice' : 'switchDetail_step2'} />
      <Caption>{t('switch.step.two.ImgContent.fewDevices')}</Caption>
      <Screenshot name={isOEM ? 'oem_Step3_AFewDevice' : 'switchDetail_step3'} />
      <Title>{t('switchDetail.tips.title')}</Title>
      <Text>{t('switch.tips.content')}</Text>
      <Screenshot name={isOEM ? 'oem_tips' : 'switchDetail_tips'} height={245} />
      <View style={styles.end} />
    </PageFrame>
  )
}

function Title({children}: {children: string}) {
  const {colors} = usePluginTheme()
  return (
    <AppText role="heading" size={18} color={colors.c40} style={[styles.side, styles.title]}>
      {children}
    </AppText>
  )
}

function Text({children}: {children: string}) {
  const {colors} = usePluginTheme()
  return (
    <AppText size={14} color={colors.c41} style={[styles.side, styles.text]}>
      {children}
    </AppText>
  )
}

function Step({number, title, text}: {number: number; title: string; text: string}) {
  const {colors} = usePluginTheme()
  return (
    <>
      <View style={[styles.side, styles.step]}>
        <View style={[styles.badge, {backgroundColor: colors.c10_70}]}>
          <AppText size={12} color={colors.c43}>
            {number}
          </AppText>
        </View>
        <AppText size={16} color={colors.c40} style={styles.bold}>
          {title}
        </AppText>
      </View>
      <Text>{text}</Text>
    </>
  )
}

function Caption({children}: {children: ReactNode}) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.caption, {backgroundColor: colors.c10_05}]}>
      <AppText size={14} color={colors.c40}>
        {children}
      </AppText>
    </View>
  )
}

/** Full-width screenshot of settings. It isn't mirrored in RTL languages, since its text reads left to right. */
const Screenshot = ({name, height = 305}: {name: ImageName; height?: number}) => (
  <FastImage source={getImage(name)} resizeMode="stretch" style={[styles.image, {aspectRatio: 375 / height}]} />
)

const styles = StyleSheet.create({
  side: {marginHorizontal: 20},
  title: {marginTop: 20, fontWeight: 'bold'},
  step: {flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 20},
  badge: {width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 10},
  bold: {flexShrink: 1, fontWeight: 'bold'},
  text: {marginTop: 8, marginBottom: 12, lineHeight: 22},
  caption: {paddingHorizontal: 20, paddingVertical: 10},
  image: {width: '100%'},
  end: {height: 40},
})
