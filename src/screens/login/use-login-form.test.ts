import { act, waitFor } from '@testing-library/react-native';
import { LoginType } from '#/constants';
import {
  clearRememberMeStorage,
  getRemembered,
  rememberCredentials,
} from '#/state/user/remembered';
import { renderHookInApp } from '#/testing/render';
import type { LoginAuth } from './use-login-auth';
import { useLoginForm } from './use-login-form';

test('a single field for phone and e-mail signs in the user who was typed, not the remembered one', async () => {
  await rememberCredentials({ email: 'ana@shop.example', mobile: '', password: 'of Ana' });
  const submit = jest.fn();
  const state = { loginFailed: 0, loginTypeSelected: LoginType.PhoneEmail, isClearData: false };
  const auth = { state, submit } as unknown as LoginAuth;
  const { result } = renderHookInApp(() => useLoginForm(auth, { wrongCredentials: '' }));
  const send = () => act(() => result.current.onSubmit());

  await waitFor(() => {
    expect(result.current.getValues('mobile')).toBe('ana@shop.example');
    expect(result.current.rememberMe).toBe(true);
  });
  await send();
  result.current.setValue('mobile', '5512345678');
  await send();
  expect(submit.mock.calls).toMatchObject([
    [{ email: 'ana@shop.example', mobile: '' }, true],
    [{ email: '', mobile: '5512345678' }, true],
  ]);
});

test('typing clears the errors of the last sign-in, but not those of invalid input', async () => {
  await clearRememberMeStorage();
  const state = { loginFailed: 0, loginTypeSelected: LoginType.Phone, isClearData: false };
  const auth = { state } as unknown as LoginAuth;
  const { result } = renderHookInApp(() => useLoginForm(auth, { wrongCredentials: '' }));
  const getErrors = () => Object.keys(result.current.formState.errors);

  await act(async () => void (await getRemembered()));
  act(() => {
    result.current.setError('mobile', { type: 'pattern' });
    result.current.setError('password', { type: 'custom' });
  });
  expect(getErrors()).toEqual(['mobile', 'password']);
  act(() => result.current.onType('1'));
  expect(getErrors()).toEqual(['mobile']);
});
