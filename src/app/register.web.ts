import registerRootComponent from 'expo/src/launch/registerRootComponent';
import type { ComponentType } from 'react';

/**
 * Draws the app, once its file has run to the end. Style rules for other browsers fail on the way, and a browser reads
 * the whole file again to tell where an error came from while that file still runs.
 */
export const register = (App: ComponentType) => queueMicrotask(() => registerRootComponent(App));
