import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { growthBook } from '#/api/remote-flags';
import { InjectedComponentsContext } from '#/components/popups/injected-components';
import { growthBookFeatureFlags as keys } from '#/constants';
import { renderInApp } from '#/testing/render';
import { RecoveryFrame } from './RecoveryFrame';

const HelplineCard = () => <Text>Helpline</Text>;

test('there is no helpline in the newer design, nor where WhatsApp replaces it', () => {
  renderInApp(
    <InjectedComponentsContext value={{ HelplineCard }}>
      <RecoveryFrame title="Forgotten password" onBack={() => {}}>
        <Text>Form</Text>
      </RecoveryFrame>
    </InjectedComponentsContext>,
  );
  const isHelpShown = (flags: string[]) => {
    const features = flags.map((flag) => [flag, { defaultValue: true }]);
    act(() => growthBook.setFeatures(Object.fromEntries(features)));
    return screen.queryByText('Helpline') !== null;
  };
  expect(isHelpShown([])).toBe(true);
  expect(isHelpShown([keys.ENABLE_NEW_FORGOT_PASSWORD_UI])).toBe(false);
  expect(isHelpShown([keys.EnableWhatsAppContact])).toBe(false);
  expect(isHelpShown([])).toBe(true);
});
