import { Divider } from '#/components/display/Divider';
import { H6 } from '#/components/display/H6';
import { Icon } from '#/components/display/Icon';
import { RewardPointsLabel } from '#/components/display/RewardPointsLabel';
import { SectionHeader } from '#/components/display/SectionHeader';
import { Text } from '#/components/display/Text';
import { TextWithIcon } from '#/components/display/TextWithIcon';
import { Title } from '#/components/display/Title';
import { WavyBorder } from '#/components/display/WavyBorder';
import { TextInput } from '#/components/inputs/TextInput';
import { CardView } from '#/components/layout/CardView';
import { TAG_VARIANT } from '#/components/theme/ui-constants';
import { EmptyRecord } from '#/components/unused/EmptyRecord';
import { HeaderTitle } from '#/components/unused/HeaderTitle';
import { Sample } from './Sample';

const greeting = 'Good morning';
const group = 'Beverages';
const html = 'Order <b>two</b>, pay one. <a href="https://trevalo.example">See the terms</a>';

export function TextsPage() {
  return (
    <>
      <Sample name="HeaderTitle, Title, H6">
        <HeaderTitle>{greeting}</HeaderTitle>
        <Title title="Your next delivery" textStyle={{ fontSize: 24 }} />
        <H6>{group}</H6>
      </Sample>
      <Sample name="Text: plain, link, HTML">
        <Text>A line of plain text</Text>
        <Text isLink onPress={() => {}}>
          A link
        </Text>
        <Text isHtml value={html} />
        <Text isHtml numberOfLines={1} value={html} />
      </Sample>
      <Sample name="SectionHeader">
        <SectionHeader headerText="Promotions" subHeaderText="What is cheaper this week" />
      </Sample>
      <Sample name="WavyBorder, Divider">
        <WavyBorder style={{ marginLeft: 0 }} />
        <Divider />
      </Sample>
      <Sample name="TextWithIcon">
        <TextWithIcon
          iconType={Icon.Types.MaterialIcons}
          iconName="error-outline"
          title="We sent the code again."
          secondaryTitle="It is valid for five minutes."
          secondaryTextStyle={{ color: '#005CBC' }}
        />
      </Sample>
      <Sample name="RewardPointsLabel">
        <RewardPointsLabel title="20% off" />
        <RewardPointsLabel title="Saved:" value="$ 12.50" showLeading />
        <RewardPointsLabel title="Out of stock" variant={TAG_VARIANT.RED} />
      </Sample>
      <Sample name="TextInput: empty, filled, wrong, off">
        <TextInput placeholder="Name of the store" />
        <TextInput accessibilityLabel="Store" defaultValue="Corner Shop" />
        <TextInput accessibilityLabel="Wrong store" defaultValue="Corner Shop?" error />
        <TextInput accessibilityLabel="Fixed store" defaultValue="Corner Shop" editable={false} />
      </Sample>
      <Sample name="CardView, EmptyRecord">
        <CardView style={{ padding: 16 }}>
          <EmptyRecord />
        </CardView>
      </Sample>
    </>
  );
}
