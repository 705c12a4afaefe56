import type { Operation } from '../src/api/client/engine';
import type { Answers } from './frame';
import { person, svg } from './pictures';

const send = (type: string, body: string) => new Response(body, { headers: { 'Content-Type': type } });

const photo = svg(
  480,
  360,
  `<rect width="480" height="360" fill="#dfe6ee"/><circle cx="350" cy="100" r="34" fill="#fdd800"/>
   <path d="M60 300l110-130 80 90 60-60 110 100z" fill="#40505f"/>`,
);

/** What the app opens by its address alone: pictures of both file stores, web pages, the key to video calls. */
export function answerFiles({ answer }: Answers) {
  const at = (address: string, type: string, body: string) =>
    answer({ address: `GET ${address}` } as Operation, () => send(type, body));

  at('baseUrlCDN', 'image/svg+xml', photo);
  at('baseUrlCDN/uploads/avatar/default.png', 'image/svg+xml', person);
  at('baseUrlCDN2', 'image/svg+xml', photo);
  at('baseUrlWEBQOV', 'text/html; charset=utf-8', '<h1>Trang web của công ty</h1>');
  at('baseUrlVideocall/v1/chat/web/getToken', 'text/plain', 'call-token');
}
