import { type ComponentType, useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import Svg, { Line, Path, Text } from 'react-native-svg';
import { BarChartConstants } from '#/constants';
import {
  type BarChartInput,
  type BarChartPoint,
  getBarChartGeometry,
  getBarsPath,
} from './geometry';

interface BarChartProps extends Partial<BarChartInput> {
  graphBarWidth?: number;
  strokeColor?: string;
  xAxisColor?: string;
  yAxisColor?: string;
  gridColor?: string;
  xAxisLineWidth?: number;
  yAxisLineWidth?: number;
  gridLineWidth?: number;
  backgroundColor?: string;
  /** Milliseconds in which the bars grow. */
  animationDuration?: number;
  TitleComponent?: ComponentType;
  /** Font families. */
  yLabelFontTtf?: string;
  xLabelFontTtf?: string;
  yLabelColor?: string;
  xLabelColor?: string;
}

const noData: readonly BarChartPoint[] = [];

/** One bar for each point over a few grid lines. The bars grow when the chart shows, and for new data. */
export function BarChart({
  data = noData,
  yStart = BarChartConstants.yStartDefault,
  numLines = BarChartConstants.numLinesDefault,
  bottomPadding = BarChartConstants.bottomPaddingDefault,
  canvasHeight = BarChartConstants.canvasDimensionDefault,
  canvasWidth = BarChartConstants.canvasDimensionDefault,
  graphBarWidth = BarChartConstants.graphBarWidthDefault,
  xLabelOffsetDefault = BarChartConstants.xLabelOffsetDefault,
  strokeColor = BarChartConstants.strokeColorDefault,
  xAxisColor = BarChartConstants.axisColorDefault,
  // The y axis is as light as the grid.
  yAxisColor = BarChartConstants.gridColorDefault,
  gridColor = BarChartConstants.gridColorDefault,
  xAxisLineWidth = BarChartConstants.lineWidthDefault,
  yAxisLineWidth = BarChartConstants.lineWidthDefault,
  gridLineWidth = BarChartConstants.lineWidthDefault,
  backgroundColor = BarChartConstants.backgroundColorDefault,
  animationDuration = BarChartConstants.animationDuration,
  TitleComponent,
  yAxisLabelFunction = String,
  yLabelFontTtf,
  yLabelFontSize = BarChartConstants.defaultFontSize,
  yLabelColor,
  xLabelFontTtf,
  xLabelFontSize = BarChartConstants.defaultFontSize,
  xLabelColor,
}: BarChartProps) {
  const chart = getBarChartGeometry({
    data,
    yStart,
    numLines,
    bottomPadding,
    canvasHeight,
    canvasWidth,
    xLabelOffsetDefault,
    yLabelFontSize,
    xLabelFontSize,
    yAxisLabelFunction,
  });
  const { clippedHeight: baseline, yAxisXCoord: axis } = chart;
  const valueText = { fontFamily: yLabelFontTtf, fontSize: yLabelFontSize, fill: yLabelColor };
  const pointText = { fontFamily: xLabelFontTtf, fontSize: xLabelFontSize, fill: xLabelColor };
  const accessibilityLabel = data
    .map(({ label, value }) => `${label}: ${yAxisLabelFunction(value)}`)
    .join(', ');

  return (
    <View style={{ backgroundColor }}>
      {TitleComponent && <TitleComponent />}
      <View
        role="img"
        aria-label={accessibilityLabel}
        // Scales the whole chart down on a narrow phone.
        style={{
          width: canvasWidth,
          maxWidth: '100%',
          aspectRatio: canvasWidth / canvasHeight,
        }}
      >
        <Svg width="100%" height="100%" viewBox={`0 0 ${canvasWidth} ${canvasHeight}`}>
          <Line
            x1={axis}
            y1={yStart}
            x2={axis}
            y2={baseline}
            stroke={yAxisColor}
            strokeWidth={yAxisLineWidth}
          />
          <Text x={0} y={baseline} {...valueText}>
            {chart.yAxisZeroText}
          </Text>
          <Line
            x1={axis}
            y1={baseline}
            x2={canvasWidth}
            y2={baseline}
            stroke={xAxisColor}
            strokeWidth={xAxisLineWidth}
          />
          {chart.gridLines.map(({ yCoord, yAxisLabel }) => [
            <Text key={`value ${yCoord}`} x={0} y={yCoord + 5} {...valueText}>
              {yAxisLabel}
            </Text>,
            <Line
              key={`line ${yCoord}`}
              x1={axis}
              y1={yCoord}
              x2={canvasWidth}
              y2={yCoord}
              stroke={gridColor}
              strokeWidth={gridLineWidth}
            />,
          ])}
          <Bars
            data={JSON.stringify(data)}
            duration={animationDuration}
            color={strokeColor}
            getShape={(progress) =>
              getBarsPath(chart.bars, { width: graphBarWidth, baseline, progress })
            }
          />
          {data.map(({ label }, index) => (
            <Text
              // biome-ignore lint/suspicious/noArrayIndexKey: bars are identified by their index
              key={index}
              x={(chart.bars[index]?.left ?? 0) - chart.barXOffset}
              y={canvasHeight}
              {...pointText}
            >
              {label}
            </Text>
          ))}
        </Svg>
      </View>
    </View>
  );
}

interface BarsProps {
  /**
   * The values as a string, so that a new array with the same values doesn't restart the animation.
   */
  data: string;
  duration: number;
  color: string;
  getShape: (progress: number) => string;
}

/** The only part that is re-rendered while the bars grow. */
function Bars({ data, duration, color, getShape }: BarsProps) {
  const [progress, setProgress] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: restarts the animation for new data
  useEffect(() => {
    const growth = new Animated.Value(0);
    growth.addListener(({ value }) => setProgress(value));
    const animation = Animated.timing(growth, {
      toValue: 1,
      duration,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: false,
    });
    animation.start();
    return () => {
      growth.removeAllListeners();
      animation.stop();
    };
  }, [data, duration]);
  return <Path d={getShape(progress)} fill={color} />;
}
