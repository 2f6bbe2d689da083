import { act, waitFor } from '@testing-library/react-native';
import { LoginType } from '#/constants';
import { rememberCredentials } from '#/state/user/remembered';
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

  await waitFor(() => expect(result.current.getValues('mobile')).toBe('ana@shop.example'));
  await send();
  result.current.setValue('mobile', '5512345678');
  await send();
  expect(submit.mock.calls).toMatchObject([
    [{ email: 'ana@shop.example', mobile: '' }, true],
    [{ email: '', mobile: '5512345678' }, true],
  ]);
});
