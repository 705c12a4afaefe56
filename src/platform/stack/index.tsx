/** Screens that lie above one another, with the phone's own transitions. */
export { createNativeStackNavigator as createStack } from '@react-navigation/native-stack';
