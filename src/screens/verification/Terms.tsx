/*
 * Draws a spinner, a retry view or the terms themselves, depending on the `terms` store. The
 * caller decides how the file is displayed; the full-screen button is added here for all callers.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { FullScreenButton } from '@/components/documents/FullScreenButton'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'

/**
 * A function and not ready elements, so the viewer is created only once there is a path to give
 * it.
 */
type Props = { children: (pathFile: string) => ReactNode }

/** The terms of a verification, once they have come; a tap shows them over the whole screen. */
export const Terms = observer(({ children }: Props) => {
  const { terms } = useStores()
  const { pathFile, isLoadingFile, getFileProvision } = terms
  // Tested before the path, so that a path which is missing only because the file is still loading
  // does not bring up the retry view.
  if (isLoadingFile) return <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.fill} />
  if (!pathFile) return <RetryView messageTx="stepThree.errorFile" onRetry={() => void getFileProvision()} />
  return (
    <View style={styles.fill}>
      {children(pathFile)}
      <FullScreenButton filePath={pathFile} />
    </View>
  )
})

const styles = StyleSheet.create({ fill: { flex: 1 } })
