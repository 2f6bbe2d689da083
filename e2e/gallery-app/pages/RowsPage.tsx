import { View } from 'react-native';
import { RowSection } from '#/components/buttons/RowSection';
import { AttributedTitle } from '#/components/display/AttributedTitle';
import { BlurView } from '#/components/display/BlurView';
import { Chip } from '#/components/display/Chip';
import { Dot } from '#/components/display/Dot';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { StepIndicatorControl } from '#/components/feedback/StepIndicator';
import { HelpBottomSheetHelpline } from '#/components/help/HelpBottomSheetHelpline';
import { SelectionCard } from '#/components/inputs/SelectionCard';
import { ProductDisplayCountCard } from '#/components/lists/ProductDisplayCountCard';
import { PriceWithVatBar } from '#/components/products/PriceWithVatBar';
import {
  ProductCardContentWrapper,
  ProductCardWrapper,
} from '#/components/products/ProductCardWrapper';
import { ProductPriceSummary } from '#/components/products/ProductPriceSummary';
import { ProductSummary } from '#/components/products/ProductSummary';
import { QuantityFrame } from '#/components/products/QuantityFrame';
import { appImages } from '#/resources/icons/app-images';
import { Copyright } from '#/screens/account/Copyright';
import { TermsConditions } from '#/screens/checkout/TermsConditions';
import { ProductReplacement } from '#/screens/orders/detail/ProductReplacement';
import { OrderStatus } from '#/screens/orders/OrderStatus';
import { SubHeader } from '#/screens/registration/SubHeader';
import { Sample } from './Sample';

const nothing = () => {};
const row = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;
const steps = [
  { label: 'Order placed', description: 'Today, 10:42' },
  { label: 'On its way', description: 'Friday' },
  { label: 'Delivered' },
];
const dark = { padding: 16, borderRadius: 12, backgroundColor: '#004A96' };
const amounts = [
  { title: 'Subtotal', value: '$ 1,249.90' },
  { title: 'Deposits', value: '$ 12.00' },
  { title: 'Deposits', value: '- $ 4.00' },
  { title: 'You save', value: '- $ 80.00', isSavings: true },
  { title: 'You earn', value: '125 points', isSavings: true, isPointsEarned: true },
];

function Arrow() {
  return <Icon type={Icon.Types.MaterialIcons} name="chevron-right" color="#005CBC" />;
}

export function RowsPage() {
  return (
    <>
      <Sample name="HelpBottomSheetHelpline: calls, writes">
        <HelpBottomSheetHelpline
          headingText="Helpline 0800 555 010"
          firstLineText="We help with orders and points"
          secondLineText="Monday to Friday, 8:00 to 18:00"
          onIconPress={nothing}
        />
        <HelpBottomSheetHelpline kind="whatsapp" headingText="Write to us" onIconPress={nothing} />
      </Sample>
      <Sample name="SubHeader">
        <SubHeader
          title="Who are you?"
          subTitle="We need this to find your store."
          step={1}
          totalStep="Step {step} of 3"
        />
      </Sample>
      <Sample name="StepIndicatorControl: across, down, failed, done, new design">
        <View style={dark}>
          <StepIndicatorControl stepData={steps} stepIcon activeStep={0} stepIndex={1} />
        </View>
        <View style={dark}>
          <StepIndicatorControl
            stepData={steps}
            stepIcon
            activeStep={1}
            stepIndex={2}
            alignIndicator="vertical"
          />
        </View>
        <View style={dark}>
          <StepIndicatorControl
            stepData={steps}
            stepIcon
            activeStep={1}
            stepIndex={1}
            stepperClass="error"
            customStyles={{ stepIndicatorCurrentColor: '#DA291C' }}
          />
        </View>
        <View style={dark}>
          <StepIndicatorControl
            stepData={steps}
            stepIcon
            isNewDesignEnabled
            activeStep={1}
            stepIndex={1}
          />
        </View>
      </Sample>
      <Sample name="OrderStatus: classic and new; Dot">
        {['in progress', 'Delivered', 'cancelled', 'blocked', 'return'].map((status) => (
          <View key={status} style={row}>
            <OrderStatus orderStatus={status} getStatusTranslate={(text) => text} />
            <OrderStatus
              isNewDesignEnabled
              orderStatus={status}
              getStatusTranslate={(text) => text}
            />
          </View>
        ))}
        <View style={row}>
          <Text>2 kg</Text>
          <Dot />
          <Text>in stock</Text>
        </View>
      </Sample>
      <Sample name="Product rows">
        <ProductDisplayCountCard productsCount={24} resultText="products" />
        <ProductCardWrapper>
          <ProductCardContentWrapper>
            <Text>Cola, 24 x 330 ml</Text>
            <QuantityFrame quantity={3} />
          </ProductCardContentWrapper>
        </ProductCardWrapper>
        <ProductSummary title="Points used" value={500} />
        <ProductPriceSummary data={amounts} />
        <ProductPriceSummary data={amounts} checkoutValueShow hideColon />
        <ProductReplacement
          title="We send crisps with paprika in place of those with salt."
          icon={<appImages.circleInfoIcon />}
        />
      </Sample>
      <Sample name="RowSection, AttributedTitle, Chip, SelectionCard">
        <RowSection
          name="Terms and conditions"
          Image={<appImages.LegalIcon />}
          ArrowIcon={Arrow}
          onPress={nothing}
        />
        <AttributedTitle firstTitle="$ 120 " totalAmount="$ 500" targetProgressLabel="of" />
        <View style={[row, { flexWrap: 'wrap' }]}>
          <Chip title="Sorted by: " value="Price" onPress={nothing} />
          <Chip title="beverages" isCapitalize onPress={nothing} />
          <Chip title="This month" closeIcon={false} onPress={nothing} />
        </View>
        <SelectionCard titleText="Payment" placeholder="Choose how to pay" onPress={nothing} />
        <SelectionCard titleText="Payment" valueText="Cash on delivery" onPress={nothing} />
      </Sample>
      <Sample name="Notices">
        <TermsConditions
          content="The price can change until the order is delivered."
          subTitle="More about prices"
          onPress={nothing}
        />
        <TermsConditions content="Deliveries come between 8 and 12." />
        <PriceWithVatBar title="All prices include VAT" />
        <Copyright separator title="Version 1.0" copyRightText="© {YEAR} All rights reserved" />
      </Sample>
      <Sample name="BlurView: dark, light">
        <View>
          <Text style={{ fontSize: 28 }}>What lies behind a pop-up</Text>
          <View style={{ position: 'absolute', inset: 0, flexDirection: 'row' }}>
            <BlurView style={{ flex: 1 }} />
            <BlurView style={{ flex: 1 }} blurType="light" />
          </View>
        </View>
      </Sample>
    </>
  );
}
