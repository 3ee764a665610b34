/*
 * Turns the counters and warning flags of the home store into a list of rows ready to be shown. A
 * table first pairs each raw amount with its texts, icon and optional rules; a filter then drops
 * the rows that don't apply, and a map formats the amount and derives `isUsedUp`. Nothing is
 * stored or changed here, and the rows keep the order of the table.
 */
import type { ImageSourcePropType } from 'react-native'
import { AccountType } from '@/core/constants'
import { formatData, formatNumber } from '@/core/format'
import { Icons } from '@/core/pictures'
import type { MainContractStore } from '@/stores/home/MainContractStore'

type Quota = {
  tx: string
  hintTx: string
  imageIcon: ImageSourcePropType
  /** What is left, as it is shown. */
  value: string | number
  /**
   * Taken from the store as it is. A true value also forces `isUsedUp`, even when the amount is
   * above zero.
   */
  isWarning: boolean
  /** Nothing is left, or the service warns of it. */
  isUsedUp: boolean
  isMoney?: boolean
  isKb?: boolean
  /**
   * Begins with its own space, so it can directly follow the number.
   */
  unitStorageDigitalContract?: string
}

/**
 * A row before it is worked out: the raw amount stands in for `value` and `isUsedUp`, which are
 * derived at the end.
 */
type Given = Omit<Quota, 'value' | 'isUsedUp'> & {
  amount: number | string | null | undefined
  /**
   * Without it the amount goes through `formatNumber`. A formatter must cope with null and
   * undefined, since a row with `isShown: true` is kept without an amount.
   */
  format?: (amount: number | string | null | undefined) => string | number
  /**
   * Left undefined, the row is shown when its amount is neither null nor undefined. A given value
   * replaces that test, so a row that needs both conditions has to state both, as the one for
   * `tsaTotalMoney` does.
   */
  isShown?: boolean
}

/** What is left of an enterprise's service packages. What the service doesn't report is left out, except storage. */
export const quotas = (home: MainContractStore, enterpriseType: number | ''): Quota[] => {
  const all: Given[] = [
    {
      tx: 'mainContract.numberOfContract',
      hintTx: 'mainContract.numberOfContractDesc',
      imageIcon: Icons.DASHBOARD_CONTRACT,
      amount: home.contractQuantity,
      isWarning: home.warningContractQuantity,
    },
    {
      tx: 'mainContract.numberOfContract1MB',
      hintTx: 'mainContract.numberOfContractDesc',
      imageIcon: Icons.DASHBOARD_DOCUMENT,
      amount: home.contract1MbQuantity,
      isWarning: home.warningContract1MbQuantity,
      isShown: home.isBuyContract1Mb,
    },
    {
      tx: 'mainContract.messageAccountNotAttested',
      hintTx: 'mainContract.messageAccountDesc',
      imageIcon: Icons.DASHBOARD_SMS,
      amount: home.smsTotalMoney,
      isWarning: home.warningSmsTotalMoney,
      isMoney: true,
    },
    {
      tx: 'mainContract.messageAccountAuthentication',
      hintTx: 'mainContract.messageAccountDesc',
      imageIcon: Icons.DASHBOARD_SMS,
      amount: home.tsaTotalMoney,
      isWarning: home.warningTsaTotalMoney,
      isMoney: true,
      isShown: enterpriseType !== AccountType.NOT_ATTESTED && home.tsaTotalMoney != null,
    },
    {
      tx: 'mainContract.ekyc',
      hintTx: 'mainContract.ekycDesc',
      imageIcon: Icons.FACE_ID,
      amount: home.ekycQuantity,
      isWarning: home.warningEkycQuantity,
    },
    {
      tx: 'mainContract.ekycAdvanced',
      hintTx: 'mainContract.ekycAdvancedDesc',
      imageIcon: Icons.FACE_RECOGNIZE,
      amount: home.advanceEkycQuantity,
      isWarning: home.warningAdvanceEkycQuantity,
    },
    {
      tx: 'mainContract.digitizedCapacity',
      hintTx: 'mainContract.digitizedCapacityDesc',
      imageIcon: Icons.DASHBOARD_STORAGE,
      amount: home.storageDigitalContract,
      isWarning: home.warningStorageDigContract,
      isKb: true,
      unitStorageDigitalContract: ` ${home.unitStorageDigitalContract}`,
      isShown: true,
    },
    {
      tx: 'mainContract.digitizedStorage',
      hintTx: 'mainContract.digitizedCapacityDesc',
      imageIcon: Icons.DASHBOARD_STORAGE,
      amount: home.biggerThan10MBFileSizeQuantity,
      isWarning: home.warningBiggerThan10MBFileSizeQuantity,
      format: formatData,
      isShown: true,
    },
  ]
  // Zero is an amount and passes the filter; it is then marked as used up. `Number(amount) > 0` is
  // negated rather than written as `<= 0` so that NaN counts as used up too: '12' gives false,
  // while 0, null (0) and undefined (NaN) give true. `amount`, `format` and `isShown` are taken
  // out before the spread, which keeps them off the finished row.
  return all
    .filter(({ amount, isShown = amount != null }) => isShown)
    .map(({ amount, format = formatNumber, isShown: _, ...quota }) => ({
      ...quota,
      value: format(amount),
      isUsedUp: quota.isWarning || !(Number(amount) > 0),
    }))
}
