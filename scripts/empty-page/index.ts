// What `npm run bench` compares the app with: the least that React Native Web can show.
import { registerRootComponent } from 'expo'
import { createElement } from 'react'
import { Text } from 'react-native'

registerRootComponent(() => createElement(Text, null, 'Parvela'))
