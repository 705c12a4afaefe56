import type { Action } from 'redux';

export const ToggleDarkTheme = () => ({ type: 'DARK_THEME' });
export const ToggleLightTheme = () => ({ type: 'LIGHT_THEME' });

/** `theme` is true in the dark theme. */
export function darkthemeReducer(state = { theme: false }, { type }: Action) {
  if (type === 'DARK_THEME') return { ...state, theme: true };
  if (type === 'LIGHT_THEME') return { ...state, theme: false };
  return state;
}
