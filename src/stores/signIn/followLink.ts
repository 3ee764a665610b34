import { StackActions } from '@react-navigation/native'
import { ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { DEEPLINK, RouterName } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { navigationRef } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import { storage, StorageKeys } from '@/core/storage'
import { showToastInfo } from '@/core/toasts'
import { getLaunchLink, onLink } from '@/platform/links'
import { logError } from '@/platform/monitoring'
import { NativeToast } from '@/platform/nativeToast'
import { openForAnybody, openWhenFree } from '@/stores/shared/gate'
import { selectContract, showScreen } from '@/stores/shared/showContract'
import { type DeepLinkModel, documentOf, type Link, listOf, readLink } from '@/stores/signIn/deepLinks'

/** The link that started the app. The login screen takes it up, once it can be left for what the link opens. */
export const followLaunchLink = async () => {
  const url = await getLaunchLink()
  if (url) await followLink(url)
}

/** Links that are tapped elsewhere while the app runs. */
export const followIncomingLinks = () => onLink((url) => void followLink(url))

export const followLink = async (url: string) => {
  const link = readLink(url)
  try {
    if (link) await follow(link)
  } catch (error) {
    logError(error, 'Link')
  }
}

const follow = async (link: Link) => {
  if (link.kind === 'page') return openPage(link.url, link.title)
  if (link.kind === 'document') return openDocument(link.model)
  if (link.kind === 'shortDocument') {
    const reply = await ask<string>(AuthApis.getFullSignUrl, { body: { shortLink: link.code } })
    if (reply.success && reply.data) openDocument(documentOf(decodeURIComponent(reply.data)))
    return
  }
  const { portal, enterprise, tenant } = link
  const reply = await ask<PageKeys>(AuthApis.getFullSignUrlAnonymous, {
    body: { enterpriseIdEncode: enterprise, tenantIdEncode: tenant, anonymousLinkLogEncode: enterprise },
  })
  if (!reply.success || !reply.data) return
  const { hashKey, tenantId, contractIdAndContractEnterpriseIdEncode: contract } = reply.data
  const url = [portal, DEEPLINK.SIGN_ANONYMOUS, hashKey, tenantId, contract].join('/')
  openPage(url, 'detailContract.contractValidation')
}

type PageKeys = { hashKey: string; tenantId: string; contractIdAndContractEnterpriseIdEncode: string }

const openPage = (urlSign: string, title: string) =>
  openForAnybody(() => navigationRef.navigate('signAnonymousScreen', { urlSign, title: i18n.t(title) }))

/** The detail shows the document, and the lists the kind that it came from. */
const openDocument = (model: DeepLinkModel) => {
  const { loginStore, mainStore, listContractStore } = rootStore()
  const listType = listOf(model.goFrom)
  const showList = () => {
    if (!listType) return
    mainStore.setListType(listType)
    listContractStore.setListType(listType)
  }
  // At once: the lists that come with the sign-in would load another kind first.
  const isSignedIn = !!loginStore.userId
  if (!isSignedIn) showList()
  // A message that was opened earlier, and still waits for the sign-in, would take the document's place.
  void storage.remove(StorageKeys.NOTIFICATION_DATA)
  const isOpen = openWhenFree(() => {
    if (isSignedIn) showList()
    selectContract(model, { listType })
    showScreen(RouterName.DETAIL_CONTRACT)
  })
  if (isOpen) return
  if (isSignedIn) return showToastInfo(i18n.t('popUp.opensLater'))
  setTimeout(() => {
    if (loginStore.userId) return
    NativeToast.show(i18n.t('common.login_to_continue'))
    if (navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop())
  }, 300)
}
