import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { GetPaymentTypeData } from '#/domain/pricing/cart/payment-types';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCurrentStore } from '#/state/selectors';
import type { PaymentMethodOption } from '../records';
import { getOfferedPaymentTypes } from './payment-options';

/** The ways to pay for this order, and the one that the store has chosen. A single one is chosen. */
export function usePaymentChoice(isCreditOrderWarning: boolean) {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const days = useAppSelector((state) => selectCurrentStore(state)?.Days);
  const ownTitle = useAppSelector(
    (state) => selectCurrentStore(state)?.paymentMethodCodeTitle?.[currentLanguageCode] ?? '',
  );
  const types = useAppSelector(
    (state) => getOfferedPaymentTypes(state, isCreditOrderWarning),
    shallowEqual,
  );
  const [chosenType, setChosenType] = useState<string>();

  const options = types.map((sortType, sequence): PaymentMethodOption => {
    const { numberOfDays, ...texts } = GetPaymentTypeData(Translate, sortType, days, ownTitle);
    return { ...texts, sequence, sortType };
  });
  const [first, ...others] = options;
  const single = others.length === 0 ? first : undefined;
  return {
    options,
    value: options.find(({ sortType }) => sortType === chosenType) ?? single ?? null,
    choose: (option: PaymentMethodOption | null) => setChosenType(option?.sortType),
  };
}
