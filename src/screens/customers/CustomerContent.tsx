/*
 * Shows one customer as a scrolling column of fact sections, attached files and identity pictures,
 * with a button bar below that doesn't scroll. The customer store is loaded on mount, and again by
 * a pull or a retry. Its data and the lookup lists of three stores go through detailSections,
 * which splits the facts into those before and those after the files. When the store holds an
 * error, only the first section's filled rows and a retry view are drawn.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { LoadingView } from '@/components/dialogs/Loading'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { Facts } from '@/components/layout/Facts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { RefreshControl } from '@/platform/RefreshControl'
import { AttachedFiles, IdentityPictures } from '@/screens/customers/CustomerFiles'
import { detailSections } from '@/screens/customers/detailSections'

type Props = {
  /**
   * The index counts within the list that the kind names: the attached files or the identity
   * pictures.
   */
  onOpenFile: (kind: 'attachment' | 'profile', index: number) => void
  buttons: ReactNode
  /** What else there is to tell. */
  children?: ReactNode
}

/** Everything that is known about the chosen customer, above the buttons. */
export const CustomerContent = observer(({ onOpenFile, buttons, children }: Props) => {
  const { customer: detail, customers: list, addresses } = useStores()
  const [isRefreshing, setRefreshing] = useState(false)
  // Depends on the store object alone, so a change of the store's contents doesn't load it again.
  useEffect(() => {
    void detail.comp()
  }, [detail])

  // Keeps its own flag beside the store's loading flag: while it is set, LoadingView is held back
  // and only the pull spinner turns.
  const refresh = async () => {
    setRefreshing(true)
    await detail.comp()
    setRefreshing(false)
  }
  const catalogues = {
    kinds: list.listCustomerType,
    papers: detail.dataAllCertificate,
    personalPapers: detail.dataAllRepresentativeCertificate,
    provinces: addresses.provinces,
    districts: addresses.districts,
    wards: addresses.wards,
  }
  // The error branch reads before[0].rows, so before must hold at least one section even when
  // loading failed.
  const { before, after } = detailSections(detail.customerInfo, catalogues, detail.hasAccounts, translate)

  return (
    <View style={styles.fill}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={refresh} colors={[AppColors.primaryColor]} />
        }
      >
        {detail.error ? (
          <>
            <Facts {...before[0]} rows={before[0].rows.filter(([, value]) => value)} openAtStart />
            <RetryView message={detail.error} onRetry={detail.comp} />
          </>
        ) : (
          <>
            {before.map((section, at) => (
              <Facts key={section.title} {...section} openAtStart={!at} />
            ))}
            <AttachedFiles files={detail.attachedFiles} onOpen={(index) => onOpenFile('attachment', index)} />
            {after.map((section) => (
              <Facts key={section.title} {...section} />
            ))}
            {detail.hasPictures && <IdentityPictures onOpen={(index) => onOpenFile('profile', index)} />}
            {children}
          </>
        )}
      </ScrollView>
      <ButtonBar>{buttons}</ButtonBar>
      {detail.isShowLoading && !isRefreshing && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: horizontalScale(16), gap: verticalScale(10) },
})
