/*
 * Searches for people while the user types and draws the result as a list with one choice. A new
 * text clears the result and starts a timer; when that runs out, `find` checks the connection,
 * runs the search and stores the answer. Each run of the effect has its own `isWanted` flag, so a
 * late answer cannot replace a newer one. The list keeps no state: its owner passes the people and
 * the choice.
 */
import { useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { useDialogError } from '@/components/dialogs/useDialogError'
import { LongList } from '@/components/layout/LongList'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, screenHeight, verticalScale } from '@/core/scaling'
import { isConnected } from '@/platform/network'

export type Person = {
  /**
   * Serves as the row's key and is compared with `===`, so it has to be unique in a result and
   * keep its type: 7 and '7' are two people.
   */
  id: string | number
  name: string
  email?: string | null
  userPosition?: string | null
}

/** Looks people up while the user types: once the text has stood still, and only for the last text. */
export const usePeopleSearch = <P extends Person>(search: (text: string) => Promise<P[]>, pause = 500) => {
  const [text, setText] = useState('')
  /** None until the service has answered. A search that fails has not found nobody. */
  const [people, setPeople] = useState<P[]>()
  const [state, setState] = useState<'idle' | 'searching' | 'offline'>('idle')
  const tell = useDialogError()
  // Lets `search` be a new function on each render. As a dependency of the effect below it would
  // restart the pause and drop the result each time.
  const latestSearch = useRef(search)
  useEffect(() => {
    latestSearch.current = search
  })

  useEffect(() => {
    let isWanted = true
    const find = async () => {
      const hasConnection = await isConnected()
      if (!isWanted) return
      if (!hasConnection) return setState('offline')
      setState('searching')
      // A failure becomes undefined, not an empty array, so it does not look like a search without
      // matches. For an outdated text it is dropped untold.
      const found = await latestSearch.current(text).catch((error) => {
        if (isWanted) tell(error)
        return undefined
      })
      if (!isWanted) return
      setPeople(found)
      setState('idle')
    }
    // Runs before the pause, so that no old result stands under a new text.
    setPeople(undefined)
    setState('idle')
    // With a pause of 500, typing "a" at 0 ms and "n" at 200 ms makes one search, for "an" at 700
    // ms. Blank text makes none.
    const timer = text.trim() ? setTimeout(find, pause) : undefined
    return () => {
      // Needed besides `clearTimeout`, which cannot stop a `find` that has already begun.
      isWanted = false
      clearTimeout(timer)
    }
  }, [text, pause, tell])

  return {
    text,
    setText,
    people,
    isSearching: state === 'searching',
    isOffline: state === 'offline',
    // Does not search again; that takes a change of the text.
    closeOffline: () => setState('idle'),
  }
}

type ListProps<P> = {
  people: P[]
  chosen?: P
  onChoose: (person: P) => void
  /** How somebody is reached, if not by the e-mail address alone. */
  contactOf?: (person: P) => string
  style?: StyleProp<ViewStyle>
}

/** The people found, each with what tells them apart. */
export const PeopleList = <P extends Person>({
  people,
  chosen,
  onChoose,
  contactOf = ({ email }) => email ?? '',
  style,
}: ListProps<P>) => (
  <LongList items={people} style={[styles.list, style]}>
    {(person) => (
      <TouchableOpacity
        key={person.id}
        style={styles.row}
        onPress={() => onChoose(person)}
        accessibilityRole="radio"
        aria-checked={person.id === chosen?.id}
        testID="person"
      >
        <Image source={Icons.USEER} tintColor={AppColors.color_6B7280} style={styles.icon} />
        <View style={styles.texts}>
          <Text text={person.name} numberOfLines={1} style={styles.name} />
          {!!contactOf(person) && <Text text={contactOf(person)} numberOfLines={1} style={styles.detail} />}
          {!!person.userPosition && <Text text={person.userPosition} numberOfLines={1} style={styles.detail} />}
        </View>
        {person.id === chosen?.id && <Image source={Icons.TICK_GREEN} style={styles.icon} />}
      </TouchableOpacity>
    )}
  </LongList>
)

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: screenHeight * 0.3, marginTop: verticalScale(8) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingVertical: verticalScale(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.color_D1D3D8,
  },
  icon: perfectSize(20, 20),
  texts: { flex: 1 },
  name: texts.heading,
  detail: texts.detail,
})
