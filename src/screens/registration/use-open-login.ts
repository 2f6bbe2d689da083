import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

/** For who has an account after all. The way back then leads past the registration. */
export function useOpenLogin(): () => void {
  const { ResetStack } = useNavigate();
  return () => ResetStack(1, [{ name: views.welcome }, { name: views.login }]);
}
