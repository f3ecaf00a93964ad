const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;
/** The service answers each wait within this time, also when there is nothing to say. */
const SILENCE_MS = 90_000;

interface Message {
  channel: string;
  clientId?: string;
  successful?: boolean;
  data?: unknown;
}

interface ChannelOptions<T> {
  url: string;
  channel: string;
  credentials: object;
  onData: (data: T) => void;
}

/**
 * Listens to one channel of a Bayeux service over a web socket. A lost connection is made again after a
 * growing pause, a refused one is not. Gives the function that ends it.
 */
export function followChannel<T>({ url, channel, credentials, onData }: ChannelOptions<T>): () => void {
  let socket: WebSocket;
  let timer: ReturnType<typeof setTimeout>;
  let pauseMs = FIRST_PAUSE_MS;
  let isOver = false;

  function end() {
    isOver = true;
    clearTimeout(timer);
    socket.close();
  }

  function open() {
    const current = new WebSocket(url);
    let clientId: string | undefined;
    const send = (message: object) => current.send(JSON.stringify([{ clientId, ...message }]));
    const awaitMessages = () => {
      clearTimeout(timer);
      timer = setTimeout(() => current.close(), SILENCE_MS);
      send({ channel: '/meta/connect', connectionType: 'websocket' });
    };

    const receive = (message: Message) => {
      switch (message.channel) {
        case '/meta/handshake':
          clientId = message.clientId;
          if (message.successful)
            send({ channel: '/meta/subscribe', subscription: channel, ext: credentials });
          else current.close();
          break;
        case '/meta/subscribe':
          if (!message.successful) return end();
          pauseMs = FIRST_PAUSE_MS;
          awaitMessages();
          break;
        case '/meta/connect':
          if (message.successful) awaitMessages();
          else current.close();
          break;
        case channel:
          onData(message.data as T);
      }
    };

    current.onopen = () =>
      send({ channel: '/meta/handshake', version: '1.0', supportedConnectionTypes: ['websocket'] });
    current.onmessage = ({ data }) => {
      for (const message of JSON.parse(data) as Message[]) if (!isOver) receive(message);
    };
    current.onclose = () => {
      clearTimeout(timer);
      if (isOver) return;
      timer = setTimeout(open, pauseMs);
      pauseMs = Math.min(2 * pauseMs, LONGEST_PAUSE_MS);
    };
    socket = current;
  }

  open();
  return end;
}
