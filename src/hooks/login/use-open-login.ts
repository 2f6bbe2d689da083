import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

/**
 * Returns a function that opens the login after a registration or a password recovery, and removes
 * their steps from the navigation history.
 */
export function useOpenLogin(): () => void {
  const { ResetStack } = useNavigate();
  return () => ResetStack(1, [{ name: views.welcome }, { name: views.login }]);
}
