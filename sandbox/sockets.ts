import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';

import type { Channels } from './channels';

/** Lets a server take the sockets of the realtime channels; all others go to whoever listened before. */
export function answerSockets(server: Server, channels: () => Channels) {
  const sockets = new WebSocketServer({ noServer: true });
  const others = server.listeners('upgrade');

  server.removeAllListeners('upgrade').on('upgrade', (request, socket, head) => {
    if (!request.url?.startsWith('/app/')) return others.forEach((other) => other.call(server, request, socket, head));

    sockets.handleUpgrade(request, socket, head, (client) => {
      const { hear, leave } = channels().join((text) => client.send(text));
      client.on('message', (text) => hear(String(text)));
      client.on('close', leave);
    });
  });
}
