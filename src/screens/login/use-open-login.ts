import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

/** Ends a registration or a recovery at the login. The way back then leads past all its steps. */
export function useOpenLogin(): () => void {
  const { ResetStack } = useNavigate();
  return () => ResetStack(1, [{ name: views.welcome }, { name: views.login }]);
}
