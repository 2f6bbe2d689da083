import { useState } from 'react';
import { View } from 'react-native';
import { BottomSheet } from '#/components/new-design/BottomSheet';
import { Carousel } from '#/components/new-design/Carousel';
import { AvatarGroup } from '#/design-system/components/Avatar';
import { Button } from '#/design-system/components/Button';
import { CardV2 } from '#/design-system/components/card/CardV2';
import { Search } from '#/design-system/components/fields/Search';
import { AppHeader } from '#/design-system/components/header/AppHeader';
import { Pagination } from '#/design-system/components/progress/Pagination';
import { ProgressIndicator } from '#/design-system/components/progress/ProgressIndicator';
import { TextArea } from '#/design-system/unused/fields/TextArea';
import { Notification } from '#/design-system/unused/Notification';
import { ProgressBar } from '#/design-system/unused/progress/ProgressBar';
import { useViewportSize } from '#/utils/viewport';
import { Sample } from './Sample';

const nothing = () => {};
const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 200" preserveAspectRatio="xMidYMid slice"><rect width="300" height="200" fill="#117D9F"/><circle cx="220" cy="70" r="90" fill="#FFB72D"/></svg>`;
const picture = `data:image/svg+xml,${encodeURIComponent(svg)}`;
const people = [{ variant: 'initials', name: 'Ana Silva' }] as const;
const steps = [
  { title: 'Take photos', description: 'Three of them, in good light' },
  { title: 'Check', description: 'We look at them within a day' },
  { title: 'Points' },
];
const card = {
  orientation: 'vertical',
  type: 'fullImage',
  image: picture,
  details: 'Until Friday',
  title: 'Summer shelf',
  smallText: '250 points',
  tag: { text: 'New' },
} as const;

function Headers() {
  const [text, setText] = useState('');
  const searchProps = { inputProps: { value: text, onChangeText: setText } };
  return (
    <>
      <AppHeader
        title="My orders"
        titlePosition="left"
        leftAccessory={{ showButtonIcon: true }}
        rightAccessory={{ showAvatar: true, avatar: { name: 'Ana Silva' } }}
        isSearch
        searchProps={searchProps}
      />
      <AppHeader
        title="Order 4711"
        middleAccessory={{ type: 'title' }}
        leftAccessory={{ showButton: true }}
        rightAccessory={{ showButtonIcon1: true, showButtonIcon2: true }}
      />
      <AppHeader
        title="Products"
        titlePosition="bottom"
        leftAccessory={{ showButtonIcon: true, buttonIcon: { icon: 'arrow-back' } }}
        isSearch
        compactSearch={false}
        searchProps={searchProps}
      />
    </>
  );
}

function Sheets() {
  const [sheet, setSheet] = useState<'plain' | 'picture'>();
  const close = () => setSheet(undefined);
  const days = ['Tuesday, 5 May', 'Friday, 8 May'].map((day) => (
    <Button key={day} text={day} variant="secondary" onPress={close} />
  ));
  const content = { gap: 12, padding: 16, paddingBottom: 32 };
  return (
    <>
      <Button text="Open sheet" onPress={() => setSheet('plain')} />
      <Button text="Open sheet with picture" onPress={() => setSheet('picture')} />
      <BottomSheet
        title="Choose a day"
        visible={sheet === 'plain'}
        onClose={close}
        onBackdropPress={close}
      >
        <View style={content}>{days}</View>
      </BottomSheet>
      <BottomSheet
        title="Summer shelf"
        visible={sheet === 'picture'}
        imageSrc={{ uri: picture }}
        onClose={close}
      >
        <View style={content}>{days}</View>
      </BottomSheet>
    </>
  );
}

export function SystemPage() {
  const [page, setPage] = useState(4);
  const { width } = useViewportSize();
  return (
    <>
      <Sample name="AppHeader: with search, with title in the middle, with title below">
        <Headers />
      </Sample>
      <Sample name="BottomSheet">
        <Sheets />
      </Sample>
      <Sample name="Search: plain, off, loading">
        <Search onSearchClick={nothing} />
        <Search disabled />
        <Search showSkeleton />
      </Sample>
      <Sample name="ProgressBar: under way, endless, done, failed">
        <ProgressBar label="Sending 3 of 12 photos" value={25} startLabel="0" endLabel="100" />
        <ProgressBar label="Looking for a connection" variant="indeterminate" size="small" />
        <ProgressBar label="Sent" status="success" />
        <ProgressBar label="Not sent" status="error" size="small" />
      </Sample>
      <Sample name="ProgressIndicator">
        <ProgressIndicator steps={3} currentStep={2} titles={steps} />
        <ProgressIndicator steps={3} currentStep={3} completed titles={steps} showIconStepNumber />
        <ProgressIndicator
          steps={3}
          currentStep={2}
          titles={steps}
          orientation="vertical"
          showVerticalStepLabel
        />
      </Sample>
      <Sample name="Pagination">
        <Pagination pageCount={12} currentPage={page} onUpdate={setPage} />
        <Pagination variant="dot" pageCount={5} currentPage={Math.min(page, 5)} />
      </Sample>
      <Sample name="Notification">
        {(['info', 'success', 'warning', 'error'] as const).map((severity) => (
          <Notification
            key={severity}
            severity={severity}
            showIcon
            showTitle
            title="Your delivery"
            showText
            text="It comes a day later than planned."
          />
        ))}
        <Notification
          severity="info"
          showIcon
          showText
          text="Move it to Friday?"
          showActions
          primaryCTA={{ text: 'Not now', showLeading: false, showTrailing: false, size: 'small' }}
          secondaryCTA={{ text: 'Move', showLeading: false, showTrailing: false, size: 'small' }}
        />
      </Sample>
      <Sample name="TextArea: plain, wrong, off, loading">
        <TextArea
          label="Message"
          required
          placeHolder="What can we do?"
          helpText="In any language"
        />
        <TextArea label="Message" error value="No" helpText="Please say a little more" />
        <TextArea label="Message" disabled helpText="Closed until Monday" />
        <TextArea skeleton />
      </Sample>
      <Sample name="CardV2: sections, with picture, on a picture">
        <CardV2
          type="basic"
          cardHeader={{
            type: 'default',
            title: 'Your contact',
            leadingIcon: { name: 'person' },
            rightAccessory: { iconButtons: [{ icon: 'edit' }, { icon: 'close' }] },
          }}
          cardBody={{
            type: 'contact',
            title: 'Ana Silva',
            smallText: 'Mondays to Fridays',
            phone: '0800 123 456',
            email: { label: 'ana@trevalo.example' },
            avatar: { variant: 'initials', name: 'Ana Silva' },
          }}
          cardFooter={{
            buttonHierarchy: { primaryButton: { text: 'Call' }, tertiaryButton: { text: 'Write' } },
          }}
        />
        <CardV2
          type="withImage"
          image={picture}
          orientation="horizontal"
          state="selected"
          cardBody={{ type: 'info', title: 'Summer shelf', smallText: 'Show it', websites: [] }}
        />
        <CardV2
          type="withImage"
          image={picture}
          orientation="vertical"
          buttonIcon={{ onPress: nothing }}
          cardBody={{
            type: 'product',
            title: 'Cola 330 ml',
            details: 'Case',
            tags: [{ text: 'New' }],
          }}
        />
        <CardV2
          {...card}
          orientation="horizontal"
          showButtonIcon
          buttonIcon={{ type: 'default' }}
        />
        <CardV2 {...card} state="disabled" />
      </Sample>
      <Sample name="Carousel of cards and of ready views">
        <Carousel
          containerWidth={width - 32}
          itemWidth={240}
          showHeader
          showTitle
          title="This week"
          showInfoIcon
          trailingIcon
          items={[
            { key: 1, content: card },
            { key: 2, content: { ...card, title: 'Cold drinks' } },
            { key: 3, content: <AvatarGroup avatars={[...people]} /> },
          ]}
        />
      </Sample>
    </>
  );
}
