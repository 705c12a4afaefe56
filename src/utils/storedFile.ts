import { baseUrls } from '@/constants/settings';

/** The address of a stored photo or document. Some paths begin with "/", others do not. */
export const storedFile = (path: string) => `${baseUrls.baseUrlCDN.replace(/\/$/, '')}/${path.replace(/^\//, '')}`;
