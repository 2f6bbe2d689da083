import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/design-system/components/Button';
import { ButtonGroup } from '#/design-system/unused/ButtonGroup';
import { Card } from '#/design-system/unused/card/Card';
import { EmptyState } from '#/design-system/unused/EmptyState';
import { Header } from '#/design-system/unused/header/Header';
import { PageHeader } from '#/design-system/unused/header/PageHeader';
import { Accordion } from '#/design-system/unused/list/Accordion';
import { List } from '#/design-system/unused/list/List';
import { SlotComponent } from '#/design-system/unused/SlotComponent';
import { StickyBar } from '#/design-system/unused/StickyBar';
import { Tab, TabsNavigation } from '#/design-system/unused/Tabs';
import { Tile } from '#/design-system/unused/Tile';
import { ToastProvider, useToast } from '#/design-system/unused/ToastProvider';
import { useViewportSize } from '#/utils/viewport';
import { Sample } from './Sample';

const nothing = () => {};
const noIcons = { showLeading: false, showTrailing: false } as const;

const stores = [
  {
    id: 'corner',
    contentGroup: { titleProps: { text: 'Corner shop' }, detailProps: { text: '12 Main Street' } },
    showNavigationIcon: true,
  },
  {
    id: 'kiosk',
    contentGroup: {
      titleProps: { text: 'Kiosk', showNotificationDot: true, badge: { value: 3 } },
      detailProps: { text: 'At the station' },
    },
    showRightAccessory: true,
    rightAccessory: { type: 'tag', props: { text: 'New', variant: 'green' } },
  },
  { id: 'bar', contentGroup: { titleProps: { text: 'Bar' } }, disabled: true },
  { id: 'busy', contentGroup: { titleProps: {}, detailProps: {} }, state: 'loading' },
] as const;

const questions = [
  { title: 'Where is my order?', children: <Text>On its way to you.</Text> },
  {
    title: 'Points',
    details: 'How they are earned',
    showRightAccessory: true,
    rightAccessory: { type: 'tag', props: { text: '250' } },
    children: <Text>By ordering.</Text>,
  },
  { title: 'Closed', state: 'disabled' },
] as const;

function ToastButtons() {
  const { showToast } = useToast();
  return (
    <>
      {(['info', 'success', 'warning', 'error'] as const).map((type) => (
        <Button
          key={type}
          {...noIcons}
          size="small"
          variant="secondary"
          text={`Show ${type}`}
          onPress={() => showToast({ type, message: `This is a message: ${type}` })}
        />
      ))}
    </>
  );
}

export function SystemLayoutPage() {
  const [tab, setTab] = useState('Orders');
  const width = useViewportSize().width - 32;
  return (
    <>
      <Sample name="Header, PageHeader">
        <Header
          title="Trevalo"
          notificationProps={{ showNotification: true, showBadge: true, count: 3 }}
          userProps={{ name: 'Ana Silva', variant: 'initials', size: 'small', showUserMenu: true }}
          searchProps={{}}
          showBanner
        />
        <PageHeader
          title="Your stores"
          icon="storefront"
          primaryButton={{ text: 'Add a store', ...noIcons }}
          secondaryButton={{ text: 'See the map', variant: 'secondary', ...noIcons }}
        />
      </Sample>
      <Sample name="TabsNavigation">
        <TabsNavigation width={width} onChange={(_, label = '') => setTab(label)}>
          <Tab label="Orders" iconLeading="storefront" />
          <Tab label="Invoices" />
          <Tab label="Off" disabled />
        </TabsNavigation>
        <Text>{`Open: ${tab}`}</Text>
        <TabsNavigation type="border">
          {['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'].map((day) => (
            <Tab key={day} label={day} />
          ))}
        </TabsNavigation>
      </Sample>
      <Sample name="ButtonGroup">
        <ButtonGroup
          itemCount={2}
          items={[
            { label: 'Edit', icon: 'edit' },
            { label: 'Copy' },
            { label: 'Move', onPress: () => setTab('Move') },
            { label: 'Delete', disabled: true },
          ]}
        />
        <ButtonGroup groupDisabled items={[{ label: 'Day' }, { label: 'Week' }]} />
      </Sample>
      <Sample name="List: several, one">
        <List title="Stores" items={stores.map((store) => ({ ...store, showCheckBox: true }))} />
        <List
          selectionType="single"
          defaultSelectedIds={['kiosk']}
          items={stores
            .slice(0, 2)
            .map((store) => ({ ...store, showRadio: true, presentation: 'border' }))}
        />
      </Sample>
      <Sample name="Accordion">
        <Accordion title="Questions" items={questions} />
      </Sample>
      <Sample name="Card, SlotComponent">
        <Card
          showHeader
          showLeading
          showTrailing
          title="Next order"
          showNotification
          notification={{ severity: 'warning', showIcon: true, showText: true, text: 'Due today' }}
          showFooter
          firstButton={{ text: 'Later', variant: 'tertiary', size: 'medium', ...noIcons }}
          secondButton={{ text: 'Order', size: 'medium', ...noIcons }}
        >
          <SlotComponent />
        </Card>
      </Sample>
      <Sample name="EmptyState">
        <EmptyState
          type="No Data"
          title="No orders yet"
          description="Your first one will stand here."
          showFooter
          primaryCTA={{ text: 'Order', size: 'medium', ...noIcons }}
          secondaryCTA={{ text: 'Help', size: 'medium', variant: 'secondary', ...noIcons }}
        />
      </Sample>
      <Sample name="Tile">
        <Tile value={68} text="of your target" trend="+4" iconProps={{ name: 'trending-up' }} />
        <Tile state="alert" value={12} text="days left" showPercent={false} showImage={false} />
      </Sample>
      <Sample name="StickyBar">
        <View style={{ height: 160, backgroundColor: '#F3F5F6' }}>
          <StickyBar
            primaryButton={{ text: 'Checkout', onPress: nothing, ...noIcons }}
            tertiaryButton={{ text: 'Not now', onPress: nothing, ...noIcons }}
          />
        </View>
      </Sample>
      <Sample name="ToastProvider">
        <View style={{ minHeight: 220, gap: 8 }}>
          <ToastProvider isBottomBar={false}>
            <ToastButtons />
          </ToastProvider>
        </View>
      </Sample>
    </>
  );
}
