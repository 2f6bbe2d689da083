import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ListLoader } from '#/components/feedback/waiting';
import { ListFilterSheet } from '#/components/filters/ListFilterSheet';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SafeView } from '#/components/layout/SafeView';
import { PagingFlatList } from '#/components/lists/PagingFlatList';
import { color } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { getTabs } from '#/hooks/navigation/navigation';
import { modalViews, stepViews, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import type { NotificationRecord } from '#/types/content';
import { fill, heightPercent, square, widthPercent } from '#/utils/viewport';
import { DayTitle, listByDay } from './days';
import { NotificationCard } from './NotificationCard';
import { NotificationListHeader } from './NotificationListHeader';
import { SearchNotificationModal } from './SearchNotificationModal';
import { type NotificationList, useNotificationList } from './use-notification-list';

/** The store's notifications, grouped by day. */
export function NotificationListView() {
  const { Translate } = useTranslate();
  const { GoBack, RedirectToView } = useNavigate();
  const [isSearching, setSearching] = useState(false);
  const list = useNotificationList();
  const { isNewDesign } = list;
  const openNotification = (notificationItemData: NotificationRecord) =>
    RedirectToView(modalViews.notificationModalView, { notificationItemData });
  return (
    <SafeView style={isNewDesign ? styles.newScreen : styles.screen}>
      <ScreenHeader
        isSearchActive
        searchNotification
        headerText={Translate.AccountView_notifications}
        // There is no screen below if a link has started the app with this list.
        onBackClick={() => (getTabs().length > 0 ? GoBack() : RedirectToView(views.MainTab))}
        toggleSearchNotificationDrawer={() =>
          isNewDesign ? setSearching(true) : RedirectToView(stepViews.searchNotification)
        }
      />
      <View style={fill}>
        <PagingFlatList
          data={listByDay(list.groups)}
          keyExtractor={({ key }) => key}
          getItemType={({ notification }) => (notification ? 'card' : 'day')}
          renderItem={({ item: { day, notification } }) =>
            notification ? (
              <NotificationCard
                item={notification}
                isNewDesignEnabled={isNewDesign}
                onPress={() => openNotification(notification)}
              />
            ) : (
              <DayTitle day={day} />
            )
          }
          refreshing={list.isRefreshing}
          onRefresh={() => void list.refresh()}
          onEndReached={() => void list.getNextPage()}
          onEndReachedThreshold={0.7}
          scrollToTop={{ enabled: true, style: { bottom: heightPercent(4) } }}
          ListHeaderComponent={<NotificationListHeader list={list} />}
          ListEmptyComponent={<NoNotifications list={list} />}
          isLoadingMore={list.isLoadingMore}
          contentContainerStyle={styles.list}
        />
      </View>
      <ListFilterSheet filters={list.filters} />
      <SearchNotificationModal
        visible={isSearching}
        onClose={() => setSearching(false)}
        onPressItem={openNotification}
      />
    </SafeView>
  );
}

function NoNotifications({ list }: { list: NotificationList }) {
  const { NotificationTranslation } = useTranslate();
  if (list.isLoading) {
    return <ListLoader />;
  }
  if (list.hasFailed) return <LoadFailure onRetry={list.retry} />;
  if (list.isFiltered) {
    return (
      <EmptyResult
        imageSource={AppImagesId.EmptySearchImage}
        imageContainerStyle={styles.picture}
        noResultTitle={NotificationTranslation.Notification_NoDataFound_Message}
      />
    );
  }
  return (
    <EmptyResult
      imagePath={appImages.EmptyNotification}
      imageContainerStyle={styles.picture}
      noResultTitle={NotificationTranslation.Settings_No_new_notification_text}
      noResultSubTitle={NotificationTranslation.Settings_No_new_notification_subtext}
      titleTestID="notification_display_count_card"
      subtitleTestID="notification_display_count_card_subtext"
    />
  );
}

const styles = StyleSheet.create({
  // The screen has the colour of the space around the cards.
  screen: { backgroundColor: color._Dull_Grey },
  newScreen: { backgroundColor: color._WHITE },
  list: { paddingBottom: widthPercent(20) },
  picture: {
    ...square(widthPercent(50)),
    marginTop: widthPercent(8),
    marginBottom: widthPercent(6),
  },
});
