import { StackActions } from '@react-navigation/native'
import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { DEEPLINK, RouterName } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { canOpen, navigationRef } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import { getLaunchLink, onLink } from '@/platform/links'
import { logError } from '@/platform/monitoring'
import { NativeToast } from '@/platform/nativeToast'
import { type DeepLinkModel, documentOf, type Link, listOf, readLink } from '@/stores/contract/signIn/deepLinks'

/** Keeps a document, as JSON, until somebody has signed in. */
type Keep = (deepLinkModel: string) => void

/** While the login screen is open it takes one link: the one that started the app, or the next to arrive. */
export const followIncomingLink = (keep: Keep) => {
  const take = (url: string) => {
    stop()
    void followLink(url, keep)
  }
  const stop = onLink(take)
  void getLaunchLink().then((url) => url && take(url))
  return stop
}

export const followLink = async (url: string, keep: Keep) => {
  const link = readLink(url)
  try {
    if (link) await follow(link, keep)
  } catch (error) {
    logError(error, 'Link')
  }
}

const follow = async (link: Link, keep: Keep) => {
  if (link.kind === 'page') return openPage(link.url, link.title)
  if (link.kind === 'document') return openDocument(link.model, keep)
  if (link.kind === 'shortDocument') {
    const reply = await ApiRequest<string>(AuthApis.getFullSignUrl, 'POST', { shortLink: link.code })
    if (reply.success) openDocument(documentOf(decodeURIComponent(reply.data)), keep)
    return
  }
  const { portal, enterprise, tenant } = link
  const reply = await ApiRequest<PageKeys>(AuthApis.getFullSignUrlAnonymous, 'POST', {
    enterpriseIdEncode: enterprise,
    tenantIdEncode: tenant,
    anonymousLinkLogEncode: enterprise,
  })
  if (!reply.success) return
  const { hashKey, tenantId, contractIdAndContractEnterpriseIdEncode: contract } = reply.data
  const url = [portal, DEEPLINK.SIGN_ANONYMOUS, hashKey, tenantId, contract].join('/')
  openPage(url, 'detailContract.contractValidation')
}

type PageKeys = { hashKey: string; tenantId: string; contractIdAndContractEnterpriseIdEncode: string }

const openPage = (urlSign: string, title: string) =>
  navigationRef.navigate('signAnonymousScreen', { urlSign, title: i18n.t(title) })

/** A document needs the stack of a signed-in user; until there is one it waits. */
const openDocument = (model: DeepLinkModel, keep: Keep) => {
  if (canOpen(RouterName.DETAIL_CONTRACT)) {
    selectLinkedDocument(model)
    return navigationRef.navigate(RouterName.DETAIL_CONTRACT)
  }
  keep(JSON.stringify(model))
  setTimeout(() => {
    // The sign-in was quicker, and has opened it.
    if (canOpen(RouterName.DETAIL_CONTRACT)) return
    NativeToast.show(i18n.t('common.login_to_continue'))
    if (navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop())
  }, 300)
}

/** The detail shows the document, and the lists the kind that it came from. */
export const selectLinkedDocument = (model: DeepLinkModel) => {
  const { mainStore, listContractStore } = rootStore()
  const listType = listOf(model.goFrom)
  if (listType) {
    mainStore.setListType(listType)
    listContractStore.setListType(listType)
  }
  listContractStore.setSelectedContract(model, false)
}
