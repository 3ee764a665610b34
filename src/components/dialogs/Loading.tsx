import { observer } from 'mobx-react-lite'
import { ActivityIndicator, Modal, StyleSheet, Text, View } from 'react-native'
import { translate } from '@/core/i18n'
import { screenHeight, screenWidth } from '@/core/scaling'

/** Covers its screen while something loads. */
export const LoadingView = () => (
  <View style={[styles.layer, styles.overSiblings]}>
    <ActivityIndicator size="large" color="white" />
  </View>
)

/** Says what is being done. It leaves only when it is no longer drawn. */
export const LoadingWithContent = observer(({ text }: { text: string }) => (
  <Modal visible transparent>
    <View style={styles.layer}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color="white" />
        <Text style={styles.text}>{`${translate('popUp.process')} \n${text.toLowerCase()}!`}</Text>
      </View>
    </View>
  </Modal>
))

const styles = StyleSheet.create({
  layer: {
    width: screenWidth,
    height: screenHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  overSiblings: { position: 'absolute', top: 0, left: 0, zIndex: 1000, elevation: 1000 },
  box: {
    width: 225,
    height: 140,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  text: { marginTop: 12, fontSize: 14, textAlign: 'center', color: 'white' },
})
