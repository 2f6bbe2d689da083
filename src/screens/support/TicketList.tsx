import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SupportTicket } from '#/api/endpoints/support';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ListLoader } from '#/components/feedback/waiting';
import { SafeView } from '#/components/layout/SafeView';
import { FlatList } from '#/components/lists/FlatList';
import { AppImagesId } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { fill, square, widthPercent } from '#/utils/viewport';
import { CustomerSupportCard } from './CustomerSupportCard';
import { CustomerSupportPopup } from './CustomerSupportPopup';
import { useIssueName, useIssueTypesLoader } from './use-issue-types';
import { type TicketStatus, useSupportTickets } from './use-support-tickets';

interface TicketListProps {
  status: TicketStatus;
  emptyTitle: string;
}

/** The store's tickets with one status, and a button that creates a new one. */
export function TicketList({ status, emptyTitle }: TicketListProps) {
  const { CustomerSupportTab } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { tickets, hasFailed, retry, isRefreshing, refresh } = useSupportTickets(status);
  const loadMissingIssues = useIssueTypesLoader();
  const getIssueName = useIssueName();
  const [openTicket, setOpenTicket] = useState<SupportTicket>();

  const open = (item: SupportTicket) =>
    isNewDesignEnabled
      ? RedirectToView(views.customerSupportDetail, { item })
      : setOpenTicket(item);
  const loadAgain = (loadTickets: () => unknown) => {
    loadMissingIssues();
    void loadTickets();
  };
  const renderTickets = () => {
    if (!tickets) {
      return hasFailed ? <LoadFailure onRetry={() => loadAgain(retry)} /> : <ListLoader />;
    }
    if (tickets.length === 0) return <NoTickets title={emptyTitle} />;
    return (
      <FlatList
        data={tickets}
        keyExtractor={({ ticketId }) => String(ticketId)}
        renderItem={({ item }) => (
          <CustomerSupportCard
            item={item}
            title={getIssueName(item)}
            isNewDesignEnabled={isNewDesignEnabled}
            onPress={() => open(item)}
          />
        )}
        refreshing={isRefreshing}
        onRefresh={() => loadAgain(refresh)}
        contentContainerStyle={styles.list}
      />
    );
  };
  return (
    <SafeView>
      <View style={fill}>{renderTickets()}</View>
      <View style={styles.foot}>
        <ButtonRightArrow
          title={CustomerSupportTab.customerSupportNewButton}
          iconName="plus"
          hideShadow={isNewDesignEnabled}
          onPress={() => RedirectToView(views.customerService)}
          touchableOpacityTestID="btn_new_support_request"
        />
      </View>
      {openTicket && (
        <CustomerSupportPopup
          item={openTicket}
          title={getIssueName(openTicket)}
          onCloseModal={() => setOpenTicket(undefined)}
        />
      )}
    </SafeView>
  );
}

function NoTickets({ title }: { title: string }) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const picture = isNewDesignEnabled
    ? { imagePath: appImages.EmptySearchGlass }
    : { imageSource: AppImagesId.NoNotificationImage };
  return <EmptyResult {...picture} imageContainerStyle={styles.picture} noResultTitle={title} />;
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: widthPercent(4), paddingVertical: widthPercent(3) },
  foot: { padding: widthPercent(4) },
  picture: {
    ...square(widthPercent(50)),
    marginTop: widthPercent(8),
    marginBottom: widthPercent(6),
  },
});
