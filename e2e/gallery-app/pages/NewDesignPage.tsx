import { useState } from 'react';
import { View } from 'react-native';
import { ButtonIcon } from '#/components/new-design/ButtonIcon';
import { Chip } from '#/components/new-design/Chip';
import { Dot } from '#/components/new-design/Dot';
import { Icon } from '#/components/new-design/Icon';
import { Label } from '#/components/new-design/Label';
import { Tag } from '#/components/new-design/Tag';
import { Avatar, AvatarGroup } from '#/design-system/components/Avatar';
import { Badge } from '#/design-system/components/Badge';
import { Button } from '#/design-system/components/Button';
import { Checkbox } from '#/design-system/components/Checkbox';
import { Link } from '#/design-system/components/Link';
import { Feedback } from '#/design-system/unused/Feedback';
import { Legend } from '#/design-system/unused/Legend';
import { RadioButton } from '#/design-system/unused/RadioButton';
import { Switcher } from '#/design-system/unused/Switcher';
import { Toggle } from '#/design-system/unused/Toggle';
import { Sample } from './Sample';

const nothing = () => {};
const row = { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 12 } as const;
const variants = ['primary', 'secondary', 'tertiary', 'auxiliary', 'danger'] as const;
const people = ['Ana Silva', 'Ben Okoro', 'Chi Tran', 'Dee Fox', 'Eli Roth'].map((name) => ({
  name,
  variant: 'initials' as const,
}));

export function NewDesignPage() {
  const [isOn, setOn] = useState(true);
  const [option, setOption] = useState(1);
  return (
    <>
      <Sample name="Button: variants, busy, off, small">
        {variants.map((variant) => (
          <Button key={variant} variant={variant} text="Add to basket" onPress={nothing} />
        ))}
        <Button state="loading" />
        <Button disabled text="Add to basket" />
        <View style={row}>
          <Button size="medium" text="Medium" showLeading={false} onPress={nothing} />
          <Button size="small" text="Small" showTrailing={false} onPress={nothing} />
        </View>
      </Sample>
      <Sample name="Icon, ButtonIcon">
        <View style={row}>
          <Icon name="storefront" />
          <Icon name="gift-outline" color="#7D1DD6" />
          <ButtonIcon icon="filter-list" accessibilityLabel="Filter" onPress={nothing} />
          <ButtonIcon icon="filter-list" isActive accessibilityLabel="Filter" onPress={nothing} />
          <ButtonIcon icon="add" size="small" isMore accessibilityLabel="Add" onPress={nothing} />
          <View style={{ padding: 12 }}>
            <ButtonIcon icon="close" type="naked" accessibilityLabel="Close" onPress={nothing} />
          </View>
        </View>
      </Sample>
      <Sample name="Avatar, AvatarGroup">
        <View style={row}>
          <Avatar />
          <Avatar shape="square" size="large" />
          <Avatar variant="initials" name="ana silva" status="online" />
          <Avatar variant="initials" name="ana silva" size="small" isMore onPress={nothing} />
          <Avatar size="xLarge" name="Ana" onEditPress={nothing} />
          <View style={{ paddingStart: 8 }}>
            <AvatarGroup avatars={people} />
          </View>
        </View>
      </Sample>
      <Sample name="Checkbox, RadioButton">
        <View style={row}>
          <Checkbox
            showText
            text="Beverages"
            variant={isOn ? 'checked' : 'unchecked'}
            onPress={() => setOn(!isOn)}
          />
          <Checkbox showText text="Some" variant="intermediate" />
          <Checkbox showText text="Needed" error />
          <Checkbox showText text="Off" disabled variant="checked" />
        </View>
        <RadioButton
          label="Delivery"
          required
          items={['Tuesday', 'Friday']}
          selectedItemIndex={option}
          onUpdate={setOption}
          orientation="horizontal"
          helperText="We call before we come."
        />
        <RadioButton disabled items={['Cash', 'Card']} />
      </Sample>
      <Sample name="Toggle, Switcher, Chip, Link">
        <Toggle label="News by e-mail" toggle={isOn} onToggle={() => setOn(!isOn)} value="Daily" />
        <Toggle label="News by message" state="disabled" />
        <Switcher
          type="fullWidth"
          items={[{ label: 'Orders', selected: true }, { label: 'Invoices' }]}
        />
        <View style={row}>
          <Chip
            chipLabel="Filter"
            badgeCount={2}
            icon={{ name: 'filter-list', size: 'small' }}
            onPress={nothing}
            style={{ flexDirection: 'row', alignItems: 'center', padding: 8 }}
          />
          <Link label="Read more" onPress={nothing} />
          <Dot value={3} />
          <Dot value={-1} />
        </View>
      </Sample>
      <Sample name="Tag, Badge, Legend">
        <View style={row}>
          {(['gray', 'green', 'red', 'orange', 'blue', 'auxillary'] as const).map((variant) => (
            <Tag key={variant} variant={variant} text={variant} />
          ))}
          <Tag variant="green" type="outlined" text="outlined" showLeading leadingIcon="check" />
          <Tag variant="red" type="faded" text="removable" isRemovable />
        </View>
        <View style={row}>
          <Badge value={3} />
          <Badge variant="important" value={12} />
          <Badge variant="added" value={3} />
          <Badge variant="removed" value={3} />
        </View>
        <Legend
          isHorizontal
          data={[
            { label: 'Snacks', color: '#ED8B00', showStatus: true },
            { label: 'Drinks', color: '#005CBC', showStatus: true },
          ]}
        />
      </Sample>
      <Sample name="Label, Feedback">
        <Label label="Name of the store" required showLabelIcon />
        {(['info', 'success', 'warning', 'error'] as const).map((variant) => (
          <Feedback key={variant} variant={variant} message={`This is a message: ${variant}`} />
        ))}
      </Sample>
    </>
  );
}
