import { View } from 'react-native';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { entryStyles } from './entry-styles';

interface Props {
  /** Title of the form; undefined if the screen around it already has one. */
  title?: string;
  subTitle?: string;
}

/** Heading of a form inside another screen. */
export function FormHeading({ title, subTitle }: Props) {
  if (!title) return null;
  return (
    <View testID="vw_heading_container">
      <View testID="vw_title_container">
        <Text role="heading" style={entryStyles.heading} testID="tx_title_Mobile_Verify">
          {title}
        </Text>
      </View>
      {!!subTitle && <Text style={entryStyles.subText}>{subTitle}</Text>}
      <View testID="vw_wavy_border_container">
        <WavyBorder style={entryStyles.wave} />
      </View>
    </View>
  );
}
