/*
 * Draws the shares of a statistic as a donut with percentages and reports which status was
 * touched. Shares without an amount are dropped first, and slices and labels then find their
 * geometry by index. A single share is drawn as a full circle, several as paths; with none the
 * whole chart answers to a touch.
 */
import Svg, { Circle, Path, Text as SvgText } from 'react-native-svg'
import { AppColors, FontText } from '@/core/constants'
import { labelPlace, sliceShape, slicesOf } from '@/screens/internal/home/donut'
import { percentLabel, type Share } from '@/stores/internal/home/statistics'

type Props = {
  shares: Share[]
  colorOf: (status: number) => string
  /** Without a status the whole chart was touched. */
  onPress: (status?: number) => void
}

/** A ring with a slice for each status over a grey one, which stands alone when there is nothing to show. */
export const CustomChart = ({ shares, colorOf, onPress }: Props) => {
  const filled = shares.filter(({ amount }) => amount > 0)
  const slices = slicesOf(filled.map(({ amount }) => amount))
  // The viewBox puts 0,0 in the middle. The grey ring reaches from 40 to 90, which is 65 with half
  // of 50 on either side, and the single coloured one from 50 to 80.
  return (
    <Svg width="100%" height={230} viewBox="-150 -115 300 230" testID="donut">
      <Circle r={65} strokeWidth={50} stroke={AppColors.color_EAECF0} fill="none" />
      {filled.length === 1 ? (
        <Circle
          r={65}
          strokeWidth={30}
          stroke={colorOf(filled[0].status)}
          fill="none"
          onPress={() => onPress(filled[0].status)}
        />
      ) : (
        filled.map(({ status }, i) => {
          const { d, strokeWidth } = sliceShape(slices[i])
          const color = colorOf(status)
          const look = { fill: color, stroke: color, strokeWidth, strokeLinejoin: 'round' as const }
          return <Path key={status} d={d} {...look} onPress={() => onPress(status)} />
        })
      )}
      {filled.map(({ status, percent }, i) => {
        // Labels less than 20 from the middle line are centred; the others start or end at x, so
        // the text runs outwards.
        const { x, y } = labelPlace(slices[i])
        return (
          <SvgText
            key={status}
            x={x}
            y={y + 4}
            textAnchor={Math.abs(x) < 20 ? 'middle' : x > 0 ? 'start' : 'end'}
            fontSize={11}
            fontFamily={FontText.ROBOTO_MEDIUM}
            fill="#474D66"
          >
            {percentLabel(percent)}
          </SvgText>
        )
      })}
      {!filled.length && <Circle r={90} fill="transparent" onPress={() => onPress()} />}
    </Svg>
  )
}
