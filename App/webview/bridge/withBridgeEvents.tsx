import { type ComponentType, createRef, PureComponent, type Ref } from 'react';
import type { WebViewHandle, WebViewMessageEvent } from '../../../platform/webView';
import type { BridgeReply, BridgeRequest } from './bridgeNames';
import { buildReply } from './buildReply';
import { parsePageMessage } from './parsePageMessage';

interface BridgeProps {
  /** `sender` is the origin of the page or frame that asks. */
  onRequest: (request: BridgeRequest, sender: string) => void;
  /** Gets every message, requests too. */
  onMessage?: (event: WebViewMessageEvent) => void;
}

interface WrappedProps {
  ref?: Ref<WebViewHandle>;
  onMessage?: (event: WebViewMessageEvent) => void;
}

/** Lets the pages of a web view ask the app for things. */
export function withBridgeEvents<Props extends WrappedProps>(WebViewComponent: ComponentType<Props>) {
  return class WithBridgeEvents extends PureComponent<Omit<Props, keyof WrappedProps> & BridgeProps> {
    private readonly webView = createRef<WebViewHandle>();

    getWrappedInstance = (): WebViewHandle | null => this.webView.current;

    reply = (reply: BridgeReply): void => {
      const text = buildReply(reply);
      this.webView.current?.postMessage(text);
    };

    private readonly onMessage = (event: WebViewMessageEvent) => {
      const { data, url } = event.nativeEvent;
      const message = parsePageMessage(data);
      // A list of one name passes for the name in some places, but not where its use is decided on.
      if (message?.__isBridgeEvent__ && typeof message.type === 'string') {
        const { payload, requestId, type } = message as unknown as BridgeRequest;
        this.props.onRequest({ type, payload, requestId }, url);
      }
      this.props.onMessage?.(event);
    };

    render() {
      const { onMessage: _, onRequest: __, ...props } = this.props;
      return (
        <WebViewComponent {...(props as unknown as Props)} ref={this.webView} onMessage={this.onMessage} />
      );
    }
  };
}
