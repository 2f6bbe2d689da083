import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SupportTicket } from '#/api/endpoints/support';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { GetDate } from '#/utils/dates/date-texts';
import { widthPercent } from '#/utils/viewport';

/** Returns the known facts about a ticket, one per line. */
export function useTicketFacts(
  { ticketId, createdDate, closeDate }: SupportTicket,
  closedLabel: string,
) {
  const { CustomerSupportTab: texts } = useTranslate();
  return [
    { key: 'number', label: texts.customerSupportIssueNumber, value: ticketId },
    { key: 'opened', label: texts.customerSupportDateOpened, value: GetDate(createdDate) },
    { key: 'closed', label: closedLabel, value: GetDate(closeDate) },
  ].filter(({ value }) => value);
}

export function TicketSection({ title, children }: { title: string; children: ReactNode }) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <View style={isNewDesignEnabled ? styles.newSection : styles.section}>
      <Text
        role="heading"
        aria-level={2}
        style={isNewDesignEnabled ? styles.newTitle : styles.title}
      >
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(1.5), marginBottom: widthPercent(3) },
  title: typography('SourceSansProRegular', 'bodyLarge', color._565E66),
  newSection: { gap: widthPercent(1) },
  newTitle: typography('NotoSansSemiBold', [3.8, 5.8], COLOR.PRIMARY_TEXT),
});
