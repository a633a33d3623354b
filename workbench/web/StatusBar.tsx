import {useEffect} from 'react'

type BarStyle = 'default' | 'light-content' | 'dark-content'

/** What the pages of this frame ask for, the last one winning. */
const asked: {barStyle: BarStyle}[] = []

const tellPhone = () => window.frameElement?.setAttribute('data-bar', asked.at(-1)?.barStyle ?? 'default')

/** React Native's own, which react-native-web leaves out: the colour of the clock above the page. */
export function StatusBar({barStyle = 'default'}: {barStyle?: BarStyle}) {
  useEffect(() => {
    const own = {barStyle}
    asked.push(own)
    tellPhone()
    return () => {
      asked.splice(asked.indexOf(own), 1)
      tellPhone()
    }
  }, [barStyle])
  return null
}

StatusBar.currentHeight = 0
