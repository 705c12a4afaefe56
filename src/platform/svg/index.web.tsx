import { createElement, type CSSProperties } from 'react';
import { StyleSheet } from 'react-native';

type Props = { style?: object; testID?: string };

/** What icons are made of. A browser draws it by itself: the phone's library would only translate it back. */
const element = (tag: string) =>
  function Element({ style, testID, ...props }: Props) {
    return createElement(tag, { ...props, style: StyleSheet.flatten(style) as CSSProperties, 'data-testid': testID });
  };

const Svg = element('svg');
export { Svg, Svg as default };

export const Circle = element('circle');
export const Ellipse = element('ellipse');
export const G = element('g');
export const Line = element('line');
export const Path = element('path');
export const Polygon = element('polygon');
export const Polyline = element('polyline');
export const Rect = element('rect');
export const Text = element('text');
