import { processColor } from 'react-native';

/** The lowest contrast at which small text reads well. */
const READABLE_CONTRAST = 4.5;
const STEP = 0.1;

type Channels = [red: number, green: number, blue: number];

function toChannels(color: string): Channels | undefined {
  const value = processColor(color);
  return typeof value === 'number' ? [(value >> 16) & 255, (value >> 8) & 255, value & 255] : undefined;
}

function luminance(channels: Channels): number {
  const [red, green, blue] = channels.map((channel) => {
    const part = channel / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** A colour that somebody chose for a light ground, made as much lighter as text on this dark ground needs. */
export function readableInDark(color: string, ground: string): string {
  const [chosen, behind] = [toChannels(color), toChannels(ground)];
  if (!chosen || !behind) return color;
  const needed = (luminance(behind) + 0.05) * READABLE_CONTRAST - 0.05;
  if (luminance(chosen) >= needed) return color;
  for (let white = STEP; white < 1; white += STEP) {
    const lighter = chosen.map((channel) => Math.round(channel + (255 - channel) * white)) as Channels;
    if (luminance(lighter) >= needed) return `rgb(${lighter.join(', ')})`;
  }
  return 'white';
}
