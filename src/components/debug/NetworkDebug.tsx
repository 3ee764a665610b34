/*
 * Lists the entries of `requestLog`, with method and path above status and duration. As an
 * observer it follows the log while it is open. A status or duration that is not there yet shows
 * as a sign in its place, while a duration of 0 is still printed. Closing is left to the owner
 * through `onClose`.
 */
import { observer } from 'mobx-react-lite'
import { FlatList, Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { requestLog } from '@/core/api/requestLog'
import { Icons } from '@/core/pictures'
import { screenWidth } from '@/core/scaling'

/** The requests that the app has sent since it started, the last one first. */
export const NetworkDebug = observer(({ onClose }: { onClose: () => void }) => (
  <View style={[styles.panel, { marginTop: useSafeAreaInsets().top }]}>
    <View style={styles.header}>
      <TouchableOpacity onPress={onClose} testID="debug-close">
        <Image source={Icons.ICON_X} style={styles.cross} />
      </TouchableOpacity>
    </View>
    <FlatList
      data={requestLog.entries}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <Text style={styles.line}>{`${item.method} ${item.path}`}</Text>
          <Text>{`${item.status ?? '…'} · ${item.duration ?? '–'} ms`}</Text>
        </View>
      )}
    />
  </View>
))

/**
 * `flex: 1` bounds the panel's height, which the list needs in order to scroll within it.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, width: screenWidth, alignSelf: 'center', backgroundColor: '#FFFFFF' },
  header: { padding: 16, borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: '#F1F1F1' },
  cross: { width: 18, height: 18 },
  row: { padding: 12, borderBottomWidth: 1, borderBottomColor: '#F1F1F1' },
  line: { fontWeight: '600' },
})
