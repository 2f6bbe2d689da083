import { StyleSheet } from 'react-native';
import { SystemInfoDescription } from '#/components/display/SystemInfoDescription';
import { ScrollView } from '#/components/layout/ScrollView';
import { SYSTEM_INFO_REGEX } from '#/constants';
import { getLanguageWithFallback } from '#/utils/languages';
import { widthPercent } from '#/utils/viewport';

interface SystemInfoViewProps {
  systemInfoDescription?: readonly {
    id: string;
    image?: string;
    /** Text of the picture by language code. */
    imageText?: Readonly<Record<string, string | undefined>> | null;
  }[];
  languageCode: string;
}

/** The benefits of the app, each with a picture. */
export function SystemInfoView({ systemInfoDescription = [], languageCode }: SystemInfoViewProps) {
  return (
    <ScrollView contentContainerStyle={styles.list} testID="vw_system_info">
      {systemInfoDescription.map(({ id, image, imageText }) => (
        <SystemInfoDescription
          key={id}
          imagePath={image}
          description={(getLanguageWithFallback(imageText, languageCode) ?? '')
            .replace('\n', '')
            .replace(SYSTEM_INFO_REGEX, '')}
          testID={id}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { gap: widthPercent(4) } });
