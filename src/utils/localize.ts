import { strings } from '@/constants/strings';

export const localize = (key: keyof typeof strings) => strings[key];
