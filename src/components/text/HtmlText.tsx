// By name: a default import would run the renderer with this file, not when it is first needed.
import {
  defaultHTMLElementModels,
  RenderHTML,
  type CustomBlockRenderer,
  type DomVisitorCallbacks,
} from '@native-html/render';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { ColorPalette } from '@/constants/tokens';
import { face } from '@/platform/fonts';
import { openLink } from '@/platform/links';
import { Text } from '.';
import { shallow } from './shallow';

type Props = {
  html: string;
  /** Pictures are no wider. */
  width: number;
  /** Pictures are small, and a press opens them on the whole screen. */
  hasThumbnails?: boolean;
  colour?: string;
};

/** Formatted text from a service, drawn as the app's own texts and pictures: nothing in it runs. */
export function HtmlText({ html, width, hasThumbnails, colour = ColorPalette.secondaryText }: Props) {
  const text = { fontFamily: face, fontSize: 14, lineHeight: 21, color: colour };
  const paragraphs = html.split(/<\/?p>/).map((part) => part.replace(/[ \t\r\n]+/g, ' ').trim());

  // Most notes are bare words, and the renderer is slow to start.
  if (!paragraphs.some((part) => /[<&]/.test(part))) {
    return (
      <View style={{ gap: tags.p.marginBottom }}>
        {paragraphs.filter(Boolean).map((words, place) => (
          <Text key={place} style={text}>
            {words}
          </Text>
        ))}
      </View>
    );
  }

  return (
    <RenderHTML
      source={{ html: shallow(html) }}
      domVisitors={visitors}
      contentWidth={width}
      baseStyle={text}
      systemFonts={fonts}
      tagsStyles={tags}
      renderers={hasThumbnails ? thumbnails : undefined}
      renderersProps={renderers}
      defaultTextProps={textProps}
    />
  );
}

const Thumbnail: CustomBlockRenderer = ({ tnode }) => {
  const [isOpen, setOpen] = useState(false);
  const { src } = tnode.attributes;
  if (!src) return null;

  return (
    <>
      <PressBase label="Xem ảnh" onPress={() => setOpen(true)}>
        <Image accessibilityLabel="" source={src} contentFit="contain" style={{ width: '100%', height: 150 }} />
      </PressBase>
      {isOpen && <PhotoViewer photos={[src]} onClose={() => setOpen(false)} />}
    </>
  );
};

const thumbnails = { img: Thumbnail };

/** The page's frame, and what is not meant to be read. */
const leftAlone = ['html', 'body', 'head', 'title', 'script', 'style', 'template', 'iframe', 'object', 'svg', 'select'];

/** The renderer drops a tag that it cannot draw, with all its text. Such a tag becomes a plain one. */
const visitors: DomVisitorCallbacks = {
  onElement(element) {
    const { name, attribs } = element;
    const models: Partial<Record<string, { contentModel: string }>> = defaultHTMLElementModels;
    if (leftAlone.includes(name) || (models[name]?.contentModel ?? 'none') !== 'none') return;
    const own = name === 'center' ? 'text-align:center;' : attribs.color ? `color:${attribs.color};` : '';
    element.name = name === 'center' ? 'div' : 'span';
    attribs.style = own + (attribs.style ?? '');
  },
};

const fonts = [face];
const block = { marginTop: 0, marginBottom: 6 };
/** A table that brings a width of its own still fits the screen. */
const fits = { maxWidth: '100%', flexShrink: 1 } as const;
const tags = {
  p: block,
  ul: block,
  ol: block,
  img: { alignSelf: 'center' },
  table: fits,
  td: fits,
  th: fits,
} as const;
const list = { markerBoxStyle: { paddingRight: 6 } };
const renderers = {
  a: { onPress: (_: unknown, address: string) => openLink(address) },
  img: { enableExperimentalPercentWidth: true },
  ul: list,
  ol: list,
};
const textProps = { maxFontSizeMultiplier: 1.3 };
