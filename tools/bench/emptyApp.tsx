import 'expo';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import axios from 'axios';
import { AppRegistry, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg from 'react-native-svg';
import { Provider } from 'react-redux';

// This app only loads the real app's libraries and shows a word. `npm run bench` compares the real app's startup time
// with it.
const store = configureStore({ reducer: () => ({ client: axios.create() }) });
const Stack = createNativeStackNavigator();

const Screen = () => (
  <Animated.View>
    <Svg />
    <Text>Ready</Text>
  </Animated.View>
);

const EmptyApp = () => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <Provider store={store}>
      <SafeAreaProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="home" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>
  </GestureHandlerRootView>
);

AppRegistry.registerComponent('EmptyApp', () => EmptyApp);
AppRegistry.runApplication('EmptyApp', { initialProps: {}, rootTag: document.getElementById('root') as never });
