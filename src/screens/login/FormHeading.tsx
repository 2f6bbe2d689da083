import { View } from 'react-native';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { entryStyles } from './entry-styles';

interface Props {
  /** Title of the form; without one the screen around it says what it is about. */
  title?: string;
  subTitle?: string;
}

/** Heads a form that stands in a screen of another kind. */
export function FormHeading({ title, subTitle }: Props) {
  if (!title) return null;
  return (
    <View testID="vw_title_container">
      <Text role="heading" style={entryStyles.heading} testID="tx_title_Mobile_Verify">
        {title}
      </Text>
      {subTitle && <Text style={entryStyles.subText}>{subTitle}</Text>}
      <WavyBorder style={entryStyles.wave} />
    </View>
  );
}
