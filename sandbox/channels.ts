type Client = { channels: Set<string>; say: (event: string, data: unknown, channel?: string) => void };

/** The realtime channels, in the words of the service that the app listens to (Pusher protocol, version 7). */
export function createChannels() {
  const clients = new Set<Client>();

  return {
    /** Takes a client in; `send` is the way to it. */
    join(send: (text: string) => void) {
      const client: Client = {
        channels: new Set(),
        say: (event, data, channel) => send(JSON.stringify({ event, channel, data: JSON.stringify(data) })),
      };
      clients.add(client);
      client.say('pusher:connection_established', { socket_id: '1.1', activity_timeout: 120 });

      return {
        hear(text: string) {
          const { event, data } = JSON.parse(text) as { event: string; data: { channel: string } };
          if (event === 'pusher:ping') client.say('pusher:pong', {});
          if (event === 'pusher:subscribe') {
            client.channels.add(data.channel);
            client.say('pusher_internal:subscription_succeeded', {}, data.channel);
          }
        },
        leave: () => clients.delete(client),
      };
    },

    publish(channel: string, event: string, data: unknown) {
      for (const { channels, say } of clients) if (channels.has(channel)) say(event, data, channel);
    },

    /** How many listen to a channel. */
    audience: (channel: string) => [...clients].filter(({ channels }) => channels.has(channel)).length,
  };
}

export type Channels = ReturnType<typeof createChannels>;
