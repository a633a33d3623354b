import {useTheme} from '@app/kits/agent/theme'
import {t} from '@app/runtime/i18n/t'
import {Fragment} from 'react'
import {StyleSheet, View} from 'react-native'
import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {CardText} from '../../common/CardText'
import type {ItemProps} from './itemProps'
import {OptionButton} from './OptionButton'
import {splitAtWord} from './splitAtWord'

/** Results of a search in the messages from the user's devices. A divider sets the first one apart from the others. */
export function SearchResults({item, newest}: ItemProps<'search'>) {
  const {colors} = useTheme()
  const {content: summary, target = '', results, tip} = item
  const divider = <View style={[styles.divider, {backgroundColor: colors.c52}]} />
  return (
    <View style={styles.list}>
      {summary ? (
        <CardText>
          {splitAtWord(summary, target).map(({text, isWord}, at) => (
            <CardText key={String(at)} bold={isWord}>
              {text}
            </CardText>
          ))}
        </CardText>
      ) : null}
      {results.map(({deviceName, content, link}, at) => (
        <Fragment key={String(at)}>
          <View style={styles.result}>
            {deviceName ? <CardText bold>{deviceName}</CardText> : null}
            {content ? <CardText>{content}</CardText> : null}
            {link?.url ? (
              <OptionButton
                text={link.text}
                disabled={!newest}
                // Opens the link, and shows a toast if that fails.
                onPress={() => void parseTaskMode(link.url)}
                elementId="ZUZedoz_messageLinkJump_1df71d"
              />
            ) : null}
          </View>
          {at === 0 && results.length > 1 && divider}
        </Fragment>
      ))}
      {tip && (
        <>
          {divider}
          <CardText size="small" color={colors.c41}>
            {t('homepage_ai_agent_search_other_date')}
          </CardText>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {gap: 10},
  result: {gap: 6},
  divider: {height: StyleSheet.hairlineWidth},
})
