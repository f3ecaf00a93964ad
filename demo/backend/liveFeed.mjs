import { WebSocketServer } from 'ws';
import { readToken } from './tokens.mjs';

const PATH = '/activity-feed/realtime';
/** A listener's question is answered at the latest after this time. */
const LONGEST_WAIT_MS = 45_000;

/**
 * Sends the messages of feeds live, over web sockets that speak Bayeux.
 * @param {import('node:http').Server} server
 */
export function createLiveFeed(server) {
  /** Channel by listener. @type {Map<import('ws').WebSocket, string>} */
  const listeners = new Map();
  const sockets = new WebSocketServer({ server, path: PATH });

  /** @param {import('ws').WebSocket} socket @param {Record<string, any>} message */
  function answer(socket, { channel, clientId, ext, subscription }) {
    const reply = (/** @type {object} */ fields, delayMs = 0) => {
      const text = JSON.stringify([{ channel, clientId, successful: true, ...fields }]);
      setTimeout(() => socket.send(text), delayMs).unref();
    };
    switch (channel) {
      case '/meta/handshake':
        reply({ clientId: String(Math.random()), version: '1.0', supportedConnectionTypes: ['websocket'] });
        break;
      case '/meta/subscribe': {
        const member = readToken(ext?.signature)?.sub;
        const isOwn = member !== undefined && subscription.endsWith(`-feed-promptfeed${member}`);
        if (isOwn) listeners.set(socket, subscription);
        reply({ subscription, successful: isOwn });
        break;
      }
      case '/meta/connect':
        reply({}, LONGEST_WAIT_MS);
    }
  }

  sockets.on('connection', (socket) => {
    socket.on('message', (text) => {
      for (const message of JSON.parse(String(text))) answer(socket, message);
    });
    socket.on('close', () => listeners.delete(socket));
  });

  return {
    /** To everybody who listens; gives their number. @param {object} activity */
    send(activity) {
      for (const [socket, channel] of listeners) {
        socket.send(JSON.stringify([{ channel, data: { new: [activity] } }]));
      }
      return listeners.size;
    },
    close() {
      for (const socket of sockets.clients) socket.terminate();
      sockets.close();
    },
  };
}
