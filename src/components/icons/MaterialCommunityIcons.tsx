import Glyph from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';

type Props = ComponentProps<typeof Glyph> & { name: keyof typeof Glyph.glyphMap };

/** An icon of a font. To a screen reader it would be a strange letter: the control around it has the name. */
export const MaterialCommunityIcons = (props: Props) => <Glyph aria-hidden {...props} />;
