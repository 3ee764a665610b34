/*
 * Draws a pressable menu row in one of two layouts. A non-empty `subTitle` picks `AmountRow`, with
 * its second line, unit and warning; otherwise `CountRow` shows a capped count and a chevron.
 * `MenuItem` handles the touches itself and hands its props on unchanged.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import {
  Image,
  TouchableHighlight,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { Text } from '@/components/basics/Text'
import { stylesDashboard } from '@/components/styles/dashboard'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'

type Props = {
  /** The count or amount at the right; `null` draws no row at all. */
  totalItem?: number | string | null
  tx?: string
  txOptions?: object
  text?: string
  children?: ReactNode
  /** A second line; the row then shows the amount in full, with its unit and a warning. */
  subTitle?: string
  /**
   * Without it the row has no button role, and `CountRow` leaves out the chevron.
   */
  onNavigate?: () => void
  imageIcon: ImageSourcePropType
  imageStyle?: StyleProp<ImageStyle>
  iconStyle?: StyleProp<ViewStyle>
  viewBtnStyle?: StyleProp<ViewStyle>
  /**
   * Read by `CountRow` alone; the chevron stays.
   */
  hideTotal?: boolean
  /**
   * Read by `AmountRow` alone. An amount of 0 or '0' picks the wording for `over`, while 3 or a
   * missing amount picks `soonEnd`.
   */
  isWarning?: boolean
  /**
   * Wins over `isKb` when both are set.
   */
  isMoney?: boolean
  isKb?: boolean
  /**
   * Stands right behind the amount, without a space, when `isKb` picks it: 20 and 'MB' give
   * '20MB'.
   */
  unitStorageDigitalContract?: string
  /**
   * A text style, not a position: it dresses the amount in `AmountRow`.
   */
  index?: StyleProp<TextStyle>
  borderIndex?: StyleProp<ViewStyle>
  setShow?: () => void
  setHide?: () => void
}

export const MenuItem = (props: Props) => {
  // `undefined` goes on and is printed as an empty string, while 0 stays visible as '0'.
  if (props.totalItem === null) return null
  return (
    <View style={props.viewBtnStyle}>
      <TouchableHighlight
        style={stylesDashboard.btnSelect}
        underlayColor={AppColors.color_selected}
        activeOpacity={0.5}
        onPress={props.onNavigate}
        accessibilityRole={props.onNavigate && 'button'}
        onShowUnderlay={props.setShow}
        onHideUnderlay={props.setHide}
      >
        {props.subTitle ? <AmountRow {...props} /> : <CountRow {...props} />}
      </TouchableHighlight>
    </View>
  )
}

/**
 * The badge shows 999 as it is and 1000 as '999+'. A string that is no plain number, such as
 * '1,000', becomes NaN, fails the comparison and is printed unchanged.
 */
const CountRow = ({
  totalItem,
  hideTotal,
  onNavigate,
  imageIcon,
  imageStyle,
  iconStyle,
  tx,
  txOptions,
  text,
  children,
}: Props) => (
  <View style={stylesDashboard.rowContent}>
    <View style={[stylesDashboard.viewWaitSign, stylesDashboard.title]}>
      <View style={iconStyle}>
        <Image source={imageIcon} style={imageStyle} />
      </View>
      <Text {...{ tx, txOptions, text, children }} style={stylesDashboard.text} />
    </View>
    <View style={stylesDashboard.viewWaitSign}>
      {!hideTotal && (
        <View style={stylesDashboard.borderIndex}>
          <Text text={Number(totalItem) >= 1000 ? '999+' : String(totalItem ?? '')} style={stylesDashboard.index} />
        </View>
      )}
      {onNavigate && (
        <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_727272} style={stylesDashboard.chevron} />
      )}
    </View>
  </View>
)

/**
 * Calls `translate` in its own render, where `CountRow` leaves the key to `Text`. In both layouts
 * the key wins over `text`, and `text` over `children`.
 */
const AmountRow = observer((props: Props) => {
  const { totalItem, tx, txOptions, text, children, isMoney, isKb, unitStorageDigitalContract } = props
  const unit = isMoney ? translate('detailVerify.VND') : isKb ? unitStorageDigitalContract : ''
  return (
    <View style={stylesDashboard.rowContent}>
      <View style={[stylesDashboard.viewWaitSign, stylesDashboard.title]}>
        <Image source={props.imageIcon} style={props.imageStyle} />
        <View style={stylesDashboard.column}>
          <Text style={stylesDashboard.textContent}>
            {(tx && translate(tx, txOptions)) || text || children}
            {props.isWarning && (
              <Text style={stylesDashboard.textRed}>
                {` ${translate(Number(totalItem) === 0 ? 'mainContract.over' : 'mainContract.soonEnd')} `}
              </Text>
            )}
          </Text>
          <Text text={props.subTitle} style={stylesDashboard.textSubTitle} />
        </View>
      </View>
      <View style={props.borderIndex}>
        <Text text={`${totalItem ?? ''}${unit ?? ''}`} style={props.index} />
      </View>
    </View>
  )
})
