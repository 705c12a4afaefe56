import { createServer, type Server } from 'node:http';
import { Server as SocketIoServer } from 'socket.io';
import { WebSocketServer } from 'ws';

import type { Sandbox } from '.';
import type { ChatClient } from './QOV/chat';

/** Lets a server take the sockets of the realtime channels and of the chat; all others go to whoever listened before. */
export function answerSockets(server: Server, sandbox: () => Pick<Sandbox, 'channels' | 'data'>) {
  const sockets = new WebSocketServer({ noServer: true });
  const others = server.listeners('upgrade');

  // It listens nowhere: on the real server it would meet those who close every socket that they don't know.
  const chatServer = createServer();
  new SocketIoServer(chatServer, { transports: ['websocket'] }).of('/baseUrlSocket/').on('connection', (socket) => {
    const { chat } = sandbox().data.courier;
    const client: ChatClient = (event, payload) => socket.emit(event, payload);
    socket
      .onAny((event, payload) => chat.hear(client, event, payload ?? {}))
      .on('disconnect', () => chat.leave(client));
  });

  server.removeAllListeners('upgrade').on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith('/socket.io/')) return void chatServer.emit('upgrade', request, socket, head);
    if (!request.url?.startsWith('/app/')) return others.forEach((other) => other.call(server, request, socket, head));

    sockets.handleUpgrade(request, socket, head, (client) => {
      const { hear, leave } = sandbox().channels.join((text) => client.send(text));
      client.on('message', (text) => hear(String(text)));
      client.on('close', leave);
    });
  });
}
