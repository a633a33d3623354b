import {useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {AppText} from './AppText'
import type {ContainerId} from './containers'
import {Spinner} from './Spinner'
import {getToasts, subscribeToToasts} from './toastMessages'

/** Toasts of one container. */
export function Toasts({container}: {container: ContainerId}) {
  const messages = useSyncExternalStore(subscribeToToasts, getToasts, getToasts)
  const toasts = messages.filter(toast => toast.container === container)
  const blocksTouches = toasts.some(({loading}) => loading)
  return (
    // Always mounted, as Android reads out what appears inside a live region, but not the region itself.
    <View
      aria-live="assertive"
      collapsable={false}
      pointerEvents={blocksTouches ? 'auto' : 'none'}
      style={styles.layer}
    >
      {(['center', 'bottom'] as const).map(place => (
        <View key={place} pointerEvents="none" style={[styles.stack, place === 'bottom' && styles.bottom]}>
          {toasts
            .filter(toast => toast.place === place)
            .map(({id, text, loading}) => (
              <View key={id} role={loading ? 'status' : 'alert'} style={[styles.box, loading && styles.loading]}>
                {loading && <Spinner color="#FFFFFF" size={26} />}
                {text !== '' && <AppText style={[styles.text, loading && styles.loadingText]}>{text}</AppText>}
              </View>
            ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 9999},
  stack: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  bottom: {justifyContent: 'flex-end', paddingBottom: 80},
  box: {
    maxWidth: '80%',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 10,
    // Lighter than all dark backgrounds, so that it stands out on those as well.
    backgroundColor: '#4D4D4D',
  },
  loading: {minWidth: 90, paddingVertical: 20},
  text: {color: '#FFFFFF', fontSize: 15, lineHeight: 21, textAlign: 'center'},
  loadingText: {marginTop: 10},
})
