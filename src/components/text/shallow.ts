/** Phones draw some hundred levels of a page inside one another; a thousand end the app. */
const deepest = 100;

/** Tags that have no end tag, or may leave it out. */
const unnested = /^(area|base|br|col|dd|dt|embed|hr|img|input|li|link|meta|p|source|tbody|td|th|thead|tr|wbr)$/i;

function depthOf(html: string) {
  let depth = 0;
  let most = 0;
  // A tag without an end goes on to the last letter: else each further one would be looked for all the way there.
  for (const [, end, name = '', isWhole] of html.matchAll(/<(\/?)([a-z][\w:-]*)[^>]*?(\/?)(?:>|$)/gi)) {
    if (isWhole || unnested.test(name)) continue;
    depth = Math.max(0, depth + (end ? -1 : 1));
    most = Math.max(most, depth);
  }
  return most;
}

const inline = /^\s*(<\/?(a|b|em|font|i|small|span|strong|sub|sup|u)\b[^>]*>\s*)+$/i;

/** A page as it is, or only its words, in paragraphs, when it is nested too deeply to be drawn. */
export const shallow = (html: string) =>
  depthOf(html) <= deepest
    ? html
    : html
        .replace(/<(script|style)\b[\s\S]*?(?:<\/\1>|$)/gi, '')
        .replace(/<[^>]*(?:>(\s*<[^>]*>)*|$)/g, (tags) => (inline.test(tags) ? tags.replace(/<[^>]*>/g, '') : '<p>'));
