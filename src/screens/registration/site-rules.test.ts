import { CountrySiteId } from '#/constants';
import { getRegistrationRules } from './site-rules';

test('each country has the sequence that fits its own numbers', () => {
  const sites = Object.entries(CountrySiteId).map(([name, id]) => {
    const { sequence, registrationFlowWithCRNAndCustomerID } = getRegistrationRules(id);
    expect(registrationFlowWithCRNAndCustomerID).toBe(sequence === 'commercialRegister');
    return [name, sequence];
  });
  expect(Object.fromEntries(sites)).toMatchObject({
    NewZealand: 'default',
    Romania: 'default',
    Poland: 'phoneNumber',
    Egypt: 'customerIdAndPhone',
    SaudiArabia: 'commercialRegister',
    Mexico: 'mexico',
  });
  expect(getRegistrationRules(CountrySiteId.Poland)).toMatchObject({
    RegistrationWithPhoneNumber: true,
    VatNumberLength: 10,
    isConsentShow: true,
  });
});
