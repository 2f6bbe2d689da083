import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

const Stack = createNativeStackNavigator();
const store = configureStore({ reducer: { empty: (state = null) => state } });

function Empty() {
  return <Text>Drawn</Text>;
}

/** An empty app with the same libraries, to compare its start with the real one. */
export function App() {
  return (
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Empty" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
}
