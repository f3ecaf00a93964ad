import { buildConfig } from '../buildConfig';
import { houseAdStyles } from './houseAdStyles';

/** An ad of the demo's own, in place of those that the SDKs of a phone bring. */
export interface HouseAd {
  width: number;
  height: number;
  advertiser: string;
  headline: string;
  text: string;
  action: string;
  color: string;
  image: string;
  /** A page of the app. */
  link: string;
}

const STYLE_ELEMENT_ID = 'zelo-ad-styles';
const STRIP_MAX_HEIGHT = 100;

/** Asks for the ad of a place, with its picture ready to be drawn. */
export async function fetchHouseAd(
  place: string,
  unit: string,
  sizes: readonly (readonly [number, number])[] = [],
): Promise<HouseAd> {
  const { origin } = new URL(buildConfig.REMOTE_CONFIG_API_BASE_URL ?? '');
  const query = new URLSearchParams({ unit, sizes: sizes.map((size) => size.join('x')).join(',') });
  const response = await fetch(`${origin}/ads/${place}?${query}`);
  if (!response.ok) throw new Error(`The ad service answered ${response.status}`);
  const ad: HouseAd = await response.json();
  const picture = new Image();
  picture.src = ad.image;
  await picture.decode();
  return ad;
}

/** What an ad asks of the app when it is pressed. */
export const getAdAction = ({ link }: HouseAd) => ({ name: 'action', info: JSON.stringify({ link }) });

function add(parent: HTMLElement, tag: string, className: string, text = ''): HTMLElement {
  const element = document.createElement(tag);
  element.className = className;
  element.textContent = text;
  parent.append(element);
  return element;
}

/** Draws the ad as one button. */
export function drawHouseAd(ad: HouseAd, isFullScreen: boolean, onPress: () => void): HTMLElement {
  if (!document.getElementById(STYLE_ELEMENT_ID)) {
    const style = document.createElement('style');
    style.id = STYLE_ELEMENT_ID;
    style.textContent = houseAdStyles;
    document.head.append(style);
  }
  const frame = document.createElement('button');
  const shape = isFullScreen ? 'full' : ad.height <= STRIP_MAX_HEIGHT ? 'strip' : 'card';
  frame.type = 'button';
  frame.className = `zelo-ad zelo-ad-${shape}`;
  frame.style.setProperty('--brand', ad.color);
  frame.setAttribute('aria-label', `廣告：${ad.headline}`);
  frame.addEventListener('click', onPress);
  const picture = add(frame, 'span', 'zelo-ad-picture');
  picture.style.backgroundImage = `url("${ad.image}")`;
  const words = add(frame, 'span', 'zelo-ad-words');
  add(words, 'small', 'zelo-ad-advertiser', `廣告・${ad.advertiser}`);
  add(words, 'strong', 'zelo-ad-headline', ad.headline);
  add(words, 'span', 'zelo-ad-text', ad.text);
  add(frame, 'span', 'zelo-ad-action', ad.action);
  return frame;
}
