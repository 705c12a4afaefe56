import { QueryClient } from '@tanstack/react-query';

/** Each visit asks anew, once, and even when the phone believes to be offline. What no screen shows is forgotten. */
export const queries = new QueryClient({
  defaultOptions: { queries: { gcTime: 0, retry: false, networkMode: 'always', refetchOnWindowFocus: false } },
});
