import RenderHTML, { type MixedStyleDeclaration } from '@native-html/render';

import { ColorPalette } from '@/constants/tokens';
import { face } from '@/platform/fonts';
import { openLink } from '@/platform/links';

type Props = {
  html: string;
  /** Pictures are no wider. */
  width: number;
};

/** Formatted text from a service, drawn as the app's own texts and pictures: nothing in it runs. */
export function HtmlText({ html, width }: Props) {
  return (
    <RenderHTML
      source={{ html }}
      contentWidth={width}
      baseStyle={text}
      systemFonts={fonts}
      tagsStyles={tags}
      renderersProps={renderers}
      defaultTextProps={textProps}
    />
  );
}

const text: MixedStyleDeclaration = {
  fontFamily: face,
  fontSize: 14,
  lineHeight: 21,
  color: ColorPalette.secondaryText,
};
const fonts = [face];
const tags = { p: { marginTop: 0, marginBottom: 6 }, img: { alignSelf: 'center' } } as const;
const renderers = {
  a: { onPress: (_: unknown, address: string) => openLink(address) },
  img: { enableExperimentalPercentWidth: true },
};
const textProps = { maxFontSizeMultiplier: 1.3 };
