// What a later step builds and today's code must already import. A feature that replaces its
// stand-in deletes the line here; nothing outside this file is a placeholder.

import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '#/components/kit/CloseButton';
import { Text } from '#/components/kit/Text';
import { color, theme } from '#/components/kit/theme/colors';
import { DomineBold } from '#/components/kit/theme/fonts';
import { widthPercent } from '#/utils/frame';

/**
 * Answers its start values in place of what will have the name. Each gets a function of its own, so
 * that two screens with the same stand-in can be told apart.
 */
function pending<Value extends (...inputs: never[]) => unknown>(name: string, standIn: Value) {
  const own = standIn.bind(undefined) as Value;
  return Object.defineProperty(own, 'name', { value: name });
}

function PageTitle({ title }: { title: string }) {
  const navigation = useNavigation();
  return (
    <View style={styles.header}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {navigation.canGoBack() && (
        <CloseButton onPress={navigation.goBack} size={24} color={color._171717} />
      )}
    </View>
  );
}

/** Draws the name of its route, and a way back. */
function Page() {
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <PageTitle title={name.replace(/(?<=[a-z])(?=[A-Z])/g, ' ')} />
    </View>
  );
}

export const StoreExecutionDetailView = pending('StoreExecutionDetailView', Page);
export const StoreExecutionGuideDetailsView = pending('StoreExecutionGuideDetailsView', Page);
export const StoreExecutionGuideView = pending('StoreExecutionGuideView', Page);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color._WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: widthPercent(4),
    backgroundColor: theme.Header_Background_color,
  },
  title: { flex: 1, fontFamily: DomineBold, fontSize: 22, color: color._171717 },
});
