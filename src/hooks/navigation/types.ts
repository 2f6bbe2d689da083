import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';

export interface ScreenProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}
