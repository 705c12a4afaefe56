import { createReducer } from '@reduxjs/toolkit';

export const ToggleDarkTheme = () => ({ type: 'DARK_THEME' });
export const ToggleLightTheme = () => ({ type: 'LIGHT_THEME' });

/** `theme` is true in the dark theme. */
export const darkthemeReducer = createReducer({ theme: false }, (builder) =>
  builder
    .addCase('DARK_THEME', (state) => ({ ...state, theme: true }))
    .addCase('LIGHT_THEME', (state) => ({ ...state, theme: false })),
);
