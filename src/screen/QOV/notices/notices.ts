type Content = string | null | undefined;

/** The rows of a notice that is a table: the employees who brought the most. Any other notice has none. */
export function referralsOf(content: Content): unknown[][] {
  const text = content?.trim() ?? '';
  if (!text.startsWith('[') || !text.endsWith(']')) return [];
  try {
    return (JSON.parse(text) as unknown[]).filter(Array.isArray);
  } catch (error) {
    console.log('Error parsing NoticeContent:', error);
    return [];
  }
}

/** What a copy of the notice holds. */
export const withoutTags = (content: Content) => content?.replace(/<[^>]*>/g, '') ?? '';
