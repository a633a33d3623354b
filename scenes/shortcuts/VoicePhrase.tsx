import {Flex, Image} from '@app/kits/scene/appKit'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {getRemoteSourceUri} from '../core/images'

/** Line below an added shortcut with the phrase that the user says to run it. */
export const VoicePhrase = ({children}: {children: ReactNode}) => (
  <Flex style={styles.line}>
    <Image source={getRemoteSourceUri('me_work_with_siri_icon_s')} size={16} />
    {children}
  </Flex>
)

const styles = StyleSheet.create({line: {paddingHorizontal: 15, paddingBottom: 12, gap: 8}})
