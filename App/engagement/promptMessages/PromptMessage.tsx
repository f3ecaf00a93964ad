/*
 * Holds the queue behind the prompt messages: one card on screen and one place for the next.
 * Callers reach it through the presenter given to the ref. A card is shown by mounting a new
 * banner, whose closing either brings up the waiting card or reports that nothing is showing. The
 * refs hold the queue and are up to date at once, while the state only decides what is rendered.
 */
import { type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { PromptMessageItem, PromptMessagePresenter } from './promptMessageHandle';
import { SlideBox, type SlideBoxHandle } from './SlideBox';

const DISMISS_AFTER_MS = 4000;
const SLIDE_MS = 500;

/** Shows one prompt message at a time over every screen; of those that come meanwhile the newest is next. */
export function PromptMessage({ ref }: { ref?: Ref<PromptMessagePresenter> }) {
  const [card, setCard] = useState<PromptMessageItem>();
  // Set from the moment a card is accepted, so a second call before the next render already finds
  // the place taken. The card state may outlast it while the banner slides out.
  const shown = useRef<PromptMessageItem>(undefined);
  const waiting = useRef<PromptMessageItem>(undefined);
  const lastMessageId = useRef(0);
  const banner = useRef<SlideBoxHandle>(null);
  const slideOut = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(slideOut.current), []);
  // Created once, so a callback set on it survives later renders.
  const [presenter] = useState((): PromptMessagePresenter => {
    const created: PromptMessagePresenter = {
      getMessageId() {
        // Ids start at 1 and never repeat while this is mounted; they are the banner's key, and a
        // repeated one would keep the old banner instead of starting a new one.
        lastMessageId.current += 1;
        return lastMessageId.current;
      },
      show(item) {
        if (shown.current) {
          waiting.current = item;
          return;
        }
        shown.current = item;
        created.handleMessageShowing?.(true);
        setCard(item);
      },
      close({ messageId }) {
        // A late close from an earlier card must not take down the current one.
        if (shown.current?.messageId === messageId) banner.current?.close();
      },
    };
    return created;
  });
  useImperativeHandle(ref, () => presenter, [presenter]);

  const showNext = () => {
    const next = waiting.current;
    waiting.current = undefined;
    // Cleared before showing, or show would put the card back in the waiting place.
    shown.current = undefined;
    if (next) presenter.show(next);
  };

  return card ? (
    <Banner
      key={card.messageId}
      ref={banner}
      card={card}
      onClose={() => {
        if (waiting.current) {
          // The old banner gets its time to slide out before the next replaces it. The place stays
          // taken meanwhile, so a newer card can still take over the waiting one.
          slideOut.current = setTimeout(showNext, card.slideDuration ?? SLIDE_MS);
          return;
        }
        shown.current = undefined;
        presenter.handleMessageShowing?.(false);
      }}
    />
  ) : null;
}

interface BannerProps {
  ref: RefObject<SlideBoxHandle | null>;
  card: PromptMessageItem;
  onClose: () => void;
}

function Banner({ ref, card, onClose }: BannerProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each card has a banner of its own, shown once
  useEffect(() => {
    // The handle is attached by the time this effect runs, as React sets refs before it.
    ref.current?.show();
    card.onShow?.();
  }, []);
  return (
    <SlideBox
      ref={ref}
      closeInterval={card.autoDismiss ? (card.autoDismissDuration ?? DISMISS_AFTER_MS) : 0}
      slideDuration={card.slideDuration ?? SLIDE_MS}
      onClose={onClose}
    >
      {card.element}
    </SlideBox>
  );
}
