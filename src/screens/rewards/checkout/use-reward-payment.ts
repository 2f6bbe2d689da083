import { useRef, useState } from 'react';
import { getRemoteFlags } from '#/api/remote-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { rewardsReserved, rewardsSettled } from '#/state/checkout/actions';
import type { ReservedRewards } from '#/state/checkout/reducer';
import {
  paid,
  readReservedOrderAction,
  reportPaymentAction,
  unpaid,
} from '#/state/checkout/reserved-rewards';
import { isCurrentStore } from '#/state/current-store';
import { useAppStore } from '#/state/hooks';
import type { OrderHistoryRecord } from '#/types/orders';
import { isCancelled, type PaymentEnd } from './payment/payment-messages';
import type { RewardOrderResult, useRewardOutcome } from './use-reward-outcome';

interface Payment {
  storeId: string;
  reserved: ReservedRewards;
  order: OrderHistoryRecord;
}

/**
 * The cash payment for rewards whose points are already taken, from the payment page to the
 * server's confirmation.
 */
export function useRewardPayment({
  finish,
  refresh,
}: Pick<ReturnType<typeof useRewardOutcome>, 'finish' | 'refresh'>) {
  const { getState } = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const [payment, setPayment] = useState<Payment>();
  const isOpen = useRef(false);

  /**
   * The store only gets the rewards if the server confirms the payment page's report, or if it
   * refuses to take the rewards back, because then it has received the money.
   */
  const settle = async (
    storeId: string,
    reserved: ReservedRewards,
    { success, data }: PaymentEnd,
  ): Promise<RewardOrderResult> => {
    const keep = (isPaid: boolean) => dispatch(rewardsReserved({ storeId, ...reserved, isPaid }));
    if (success) keep(true);
    const verdict = await dispatchApi(reportPaymentAction, { reserved, report: data });
    if (verdict === 'rejected' && !success) return settle(storeId, reserved, paid);
    if (verdict === 'rejected') keep(false);
    const isUnconfirmed = success && verdict === 'noResponse';
    return { success: success && verdict === 'confirmed', data, isUnconfirmed };
  };

  /** Opens the payment page, unless nothing is left to pay. */
  const pay = async (
    storeId: string,
    reserved: ReservedRewards,
    { amount, response }: { amount: number; response?: object },
  ): Promise<void> => {
    const { isPaid, orderNumber } = reserved;
    const end = async ({ success, data }: PaymentEnd) => {
      const report = { ...response, ...data };
      finish(storeId, await settle(storeId, reserved, { success, data: report }), orderNumber);
    };
    if (isPaid || amount === 0) return end(paid);
    const isBFF = getRemoteFlags().orderHistoryBFF;
    const order = await dispatchApi(readReservedOrderAction, { orderNumber, isBFF });
    if (!order) return end(unpaid);
    if (order === 'cancelled') {
      dispatch(rewardsSettled({ storeId }));
      return finish(storeId, { success: false }, orderNumber);
    }
    const opened = { ...reserved, mayBePaid: true };
    dispatch(rewardsReserved({ storeId, ...opened }));
    isOpen.current = true;
    setPayment({ storeId, reserved: opened, order });
  };

  /**
   * Ends the payment. Only the first call counts, and a user who leaves the page sees no message
   * about it.
   */
  const { isBusy, submit } = useSubmission(async (end?: PaymentEnd) => {
    if (!payment || !isOpen.current) return;
    isOpen.current = false;
    const { reserved, storeId } = payment;
    // Requests are always for the current store. The other store's order is settled when the user
    // returns to it, and is only paid once.
    if (!isCurrentStore(getState(), storeId)) {
      if (end?.success) dispatch(rewardsReserved({ storeId, ...reserved, isPaid: true }));
      setPayment(undefined);
      return;
    }
    const result = await settle(storeId, reserved, end ?? unpaid);
    setPayment(undefined);
    if (end || result.success) finish(storeId, result, reserved.orderNumber);
    else refresh(storeId);
  });

  return {
    isSettling: isBusy,
    /** The payment, while its page is open. */
    payment,
    pay,
    endPayment: (end: PaymentEnd) => void submit(isCancelled(end) ? undefined : end),
    leavePayment: () => void submit(),
  };
}
