/*
 * Keeps the theme as one flag in redux, set by two plain actions.
 */
import type { Action, Dispatch } from 'redux';

export const ToggleDarkTheme = () => ({ type: 'DARK_THEME' });
export const ToggleLightTheme = () => ({ type: 'LIGHT_THEME' });
/**
 * A thunk, so the store needs middleware for it. Only `true` itself gives the dark theme; 1 or
 * 'true' gives the light one.
 */
export const ToggleTheme = (isDark: unknown) => (dispatch: Dispatch) =>
  dispatch(isDark === true ? ToggleDarkTheme() : ToggleLightTheme());

/** `theme` is true in the dark theme. */
export function darkthemeReducer(state = { theme: false }, { type }: Action) {
  if (type === 'DARK_THEME') return { ...state, theme: true };
  if (type === 'LIGHT_THEME') return { ...state, theme: false };
  return state;
}
