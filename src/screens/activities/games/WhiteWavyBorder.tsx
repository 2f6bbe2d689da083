import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

const wave = 'q5-6 10 0t10 0';

export function WhiteWavyBorder() {
  return (
    <View aria-hidden style={{ alignSelf: 'center', marginVertical: widthPercent(3) }}>
      <Svg width={widthPercent(40)} height={widthPercent(3)} viewBox="0 0 160 12">
        <Path d={`M0 6${wave.repeat(8)}`} fill="none" stroke={color._WHITE} strokeWidth={1.5} />
      </Svg>
    </View>
  );
}
