/*
 * Opens the app's system settings and takes a camera for granted.
 */
import { Linking } from 'react-native';

export const openSettings = () => Linking.openSettings();

export const hasCamera = async () => true;
