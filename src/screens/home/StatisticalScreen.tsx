/*
 * Draws the counts of waiting contracts as tappable tiles. Each time the screen gains focus it
 * asks two stores for fresh data, and the observer component redraws as the stores it reads
 * change. tilesOf turns the counts and the kind of user into a list of tiles. A tap leaves the
 * chosen list type in two stores and then opens the contract list, which gets no route parameters.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AccountType, AppColors, FontText, ListContractType, RouterName, USER_TYPE } from '@/core/constants'
import { readable } from '@/core/contrast'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import type { Store } from '@/core/store'
import { useStore } from '@/core/storeContext'

/**
 * Within one render listType must be unique, because it serves both as the React key and as the
 * list that a tap opens.
 */
type Tile = {
  titleKey: string
  value: number
  listType: number
  valueColor: string
  backgroundColor: string
  icon: ImageSourcePropType
}

const isStaff = (userType: number) => userType === USER_TYPE.INTERNAL_ADMIN || userType === USER_TYPE.INTERNAL_EMPLOYEE

/**
 * Runs during the render of the observer component, so the store fields read here are tracked for
 * it. Four tiles are fixed and two are optional: staff of a NOT_ATTESTED enterprise see six, while
 * a user who meets neither condition sees four.
 */
const tilesOf = ({ statisticalStore: counts, loginStore }: Store): Tile[] => {
  const drafts = {
    titleKey: 'listContract.draftContract',
    value: counts.draftContractUserCreated,
    listType: ListContractType.MY_CREATED_CONTRACT,
    valueColor: '#5AA0C5',
    backgroundColor: '#F1F7FA',
    icon: Icons.EDIT,
  }
  // Shown only while the enterprise type is NOT_ATTESTED, between the KY_NHAY_CONTRACT and
  // NEGOTIATE_CONTRACT tiles.
  const confirmation = {
    titleKey: 'listContract.connectVerify',
    value: counts.waitApproveContract,
    listType: ListContractType.NEED_CONFIRMATIOM_CONTRACT,
    valueColor: '#936CD4',
    backgroundColor: '#F7F2FC',
    icon: Icons.CLOCK,
  }
  // The array order is the order on screen, so an absent optional tile moves the later ones up.
  // The keys waitingForApproval and waitingToApproval look alike but belong to different counts
  // and lists: the first opens PENDING_CONTRACT, the second APPROVAL_WAITING_CONTRACT.
  return [
    ...(isStaff(loginStore.userType) ? [drafts] : []),
    {
      titleKey: 'listContract.waitingForApproval',
      value: counts.processingSignContract,
      listType: ListContractType.PENDING_CONTRACT,
      valueColor: '#EE0033',
      backgroundColor: '#FEEFEF',
      icon: Icons.PEN_SIGN,
    },
    {
      titleKey: 'listContract.waitingToApproval',
      value: counts.processingSignApproveContract,
      listType: ListContractType.APPROVAL_WAITING_CONTRACT,
      valueColor: '#DD9434',
      backgroundColor: '#FBF6EC',
      icon: Icons.KY_DUYET,
    },
    {
      titleKey: 'listContract.waitingToSign',
      value: counts.processingSignInitialContract,
      listType: ListContractType.KY_NHAY_CONTRACT,
      valueColor: '#5CC969',
      backgroundColor: '#EEFAF2',
      icon: Icons.KY_NHAY,
    },
    ...(loginStore.enterpriseType === AccountType.NOT_ATTESTED ? [confirmation] : []),
    {
      titleKey: 'mainContract.negotiateContract2',
      value: counts.staticDocumentNegotiate,
      listType: ListContractType.NEGOTIATE_CONTRACT,
      valueColor: '#8236DF',
      backgroundColor: '#EBEDFA',
      icon: Pictures.negotiation,
    },
  ]
}

/** The contracts that wait for the user, as tiles that lead to their lists. */
export const StatisticalScreen = observer(() => {
  const store = useStore()
  const { statisticalStore, mainStore, listContractStore } = store
  const navigation = useNavigation()
  // The callback must keep its identity between renders. A new function each time would run the
  // effect again after every render while the screen is focused.
  useFocusEffect(
    useCallback(() => {
      // Both loads start at once and neither is awaited. The braces and void keep a promise from
      // being returned, since the hook takes a returned value for its cleanup function.
      void statisticalStore.getUserDashboard()
      void mainStore.getEnterpriseByService()
    }, [statisticalStore, mainStore]),
  )
  // Both stores must hold the type before the navigation starts, because the route itself carries
  // nothing about the choice.
  const open = ({ listType }: Tile) => {
    mainStore.setListType(listType)
    listContractStore.setListType(listType)
    navigation.navigate(RouterName.LIST_CONTRACT)
  }
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate('tabNavigation.home')}
        isShowLeading={navigation.canGoBack()}
        onBackPress={navigation.goBack}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Text tx="statisticalScreen.title" style={styles.cardTitle} />
          <View style={styles.tiles}>
            {tilesOf(store).map((tile) => (
              <StatisticalItem key={tile.listType} {...tile} onPressed={() => open(tile)} />
            ))}
          </View>
        </View>
      </ScrollView>
      {statisticalStore.isShowLoading && <LoadingView />}
    </View>
  )
})

/**
 * Gets plain values and reads no store, so it needs no observer. The number's colour goes through
 * readable together with the tile's background, while the icon takes valueColor as it is. The
 * empty flexible view pushes the divider and the detail line to the bottom.
 */
const StatisticalItem = ({
  titleKey,
  value,
  valueColor,
  backgroundColor,
  icon,
  onPressed,
}: Tile & { onPressed: () => void }) => (
  <TouchableOpacity style={[styles.tile, { backgroundColor }]} onPress={onPressed} accessibilityRole="button">
    <View style={styles.line}>
      <Text text={String(value)} style={[styles.value, { color: readable(valueColor, backgroundColor) }]} />
      <Image source={icon} tintColor={valueColor} style={styles.icon} />
    </View>
    <Text tx={titleKey} numberOfLines={1} style={styles.title} />
    <View style={styles.rest} />
    <View style={styles.divider} />
    <View style={styles.line}>
      <Text tx="common.seeDetail" style={styles.detail} />
      <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={styles.arrow} />
    </View>
  </TouchableOpacity>
)

/**
 * Two tiles of 48% leave 4% of the row, which space-between turns into the gap. With five tiles
 * the last one stands alone on the left.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 48 },
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.color_FFFFFF },
  cardTitle: { padding: 12, fontSize: 14, fontFamily: FontText.ROBOTO_BOLD, backgroundColor: '#EFEFEF' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16, padding: 16 },
  tile: { width: '48%', aspectRatio: 1, paddingVertical: 12, paddingHorizontal: 8, borderRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  value: { fontSize: 46, fontFamily: FontText.ROBOTO_MEDIUM },
  icon: { width: 20, height: 20 },
  title: { fontSize: 14, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.text },
  rest: { flex: 1 },
  divider: { height: 1.5, marginBottom: 8, backgroundColor: '#D9D9D9' },
  detail: { fontSize: 12, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.textQuiet },
  arrow: { width: 12, height: 12 },
})
