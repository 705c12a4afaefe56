/** "NV0123 - Nguyễn Văn An", of the parts that are there. */
export const joined = (...parts: (string | number | null | undefined)[]) => parts.filter(Boolean).join(' - ');
