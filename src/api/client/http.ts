import axios, { isAxiosError, type AxiosResponse } from 'axios';

import type { Fields } from './engine';

/** A reply's own fields, and beside them what its status and its headers say. */
export type ParsedResponse = Fields & { status: number };

/** A failed request: the fields of the reply's body, and its status. Without a reply there is no status. */
export type ApiErrorReject = Fields & { status?: number };

// No default Content-Type: with "application/json", axios would turn a form with a photo into JSON.
export const HttpInstance = axios.create({ timeout: 60_000, headers: { Accept: 'application/json' } });

HttpInstance.interceptors.response.use(undefined, (error) => Promise.reject(rejection(error)));

const isRecord = (body: unknown): body is Fields => typeof body === 'object' && body !== null && !Array.isArray(body);

export function parseResponseData({ data, status, headers }: AxiosResponse): ParsedResponse {
  return {
    ...(Array.isArray(data) ? { data: [...data] } : isRecord(data) && data),
    status,
    next_page: headers['x-next-page'] || 0,
    total_items: headers['x-total-items'] || 0,
    total_count_order_complete: headers['x-count-order-complete'] || 0,
    total_price_order_complete: headers['x-sum-grand-total-complete'] || 0,
  };
}

/** Takes what the user may see, and no more: the error itself also holds the request, with its session and passwords. */
function rejection(error: unknown): ApiErrorReject {
  if (!isAxiosError(error)) return { message: String(error) };
  const { message, code, config, response } = error;
  console.warn(config?.method?.toUpperCase(), config?.url?.split('?')[0], response?.status, message);

  if (!response) return { message, code };
  const { data, status, statusText, headers } = response;
  return { ...(isRecord(data) ? data : { statusText, headers: { ...headers } }), status };
}
