import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { picture } from './pictures.mjs';

/** Each clip is a row of shots, the camera gliding over a drawn scene. */
export const SHOT_SECONDS = 8;
const FRAMES_PER_SECOND = 15;
const FRAMES_PER_SHOT = SHOT_SECONDS * FRAMES_PER_SECOND;
const FRAMES_AT_ONCE = 30;

const SAMPLE_RATE = 48_000;
/** What one packet of sound holds. */
const PACKET_SECONDS = 0.02;
const PACKET_SAMPLES = SAMPLE_RATE * PACKET_SECONDS;

/** Plucked in turn, a bar for each chord; in hertz. */
const chords = [
  [220, 329.6, 440, 523.3],
  [174.6, 261.6, 349.2, 440],
  [261.6, 392, 523.3, 659.3],
  [196, 293.7, 392, 493.9],
];
const NOTE_SECONDS = 0.5;

/** A quiet guitar. @param {number} time seconds */
function soundAt(time) {
  const note = Math.floor(time / NOTE_SECONDS);
  const pitch = chords[Math.floor(note / 4) % 4][note % 4];
  const sinceNote = time % NOTE_SECONDS;
  const angle = 2 * Math.PI * pitch * sinceNote;
  const attack = Math.min(1, sinceNote / 0.01);
  return 5000 * attack * Math.exp(-5 * sinceNote) * (Math.sin(angle) + 0.4 * Math.sin(2 * angle));
}

/** The packets of the one tune, as many as were needed yet. @type {Uint8Array[]} */
const tune = [];
/** @type {import('opusscript') | undefined} */
let encoder;

/** @param {number} count */
async function tunePackets(count) {
  const { default: OpusScript } = await import('opusscript');
  encoder ??= new OpusScript(SAMPLE_RATE, 1, OpusScript.Application.AUDIO);
  while (tune.length < count) {
    const samples = Buffer.alloc(PACKET_SAMPLES * 2);
    for (let index = 0; index < PACKET_SAMPLES; index++) {
      const time = tune.length * PACKET_SECONDS + index / SAMPLE_RATE;
      samples.writeInt16LE(Math.round(soundAt(time)), index * 2);
    }
    tune.push(new Uint8Array(encoder.encode(samples, PACKET_SAMPLES)));
  }
  return tune.slice(0, count);
}

/** A lossy WebP picture is a key frame of VP8 video in a wrapping of its own. @param {Buffer} webp */
function videoFrame(webp) {
  const chunk = webp.indexOf('VP8 ');
  return new Uint8Array(webp.subarray(chunk + 8, chunk + 8 + webp.readUInt32LE(chunk + 4)));
}

/** @param {string} scene @param {number} seed @param {number} width @param {number} height */
async function* shotFrames(scene, seed, width, height) {
  const { default: sharp } = await import('sharp');
  // One pixel further with each frame.
  const length = width + FRAMES_PER_SHOT;
  const drawing = picture(scene, `${seed}-${length}x${height}.svg`, null);
  const { data, info } = await sharp(drawing).removeAlpha().raw().toBuffer({ resolveWithObject: true });
  for (let first = 0; first < FRAMES_PER_SHOT; first += FRAMES_AT_ONCE) {
    const shifts = Array.from({ length: FRAMES_AT_ONCE }, (_, index) => first + index);
    yield* await Promise.all(
      shifts.map((left) =>
        sharp(data, { raw: info })
          .extract({ left, top: 0, width, height })
          .webp({ quality: 55, effort: 0 })
          .toBuffer()
          .then(videoFrame),
      ),
    );
  }
}

/** @param {string} scene @param {number} seed @param {number} shots @param {number} width */
async function film(scene, seed, shots, width) {
  const {
    BufferTarget,
    EncodedAudioPacketSource,
    EncodedPacket,
    EncodedVideoPacketSource,
    Output,
    WebMOutputFormat,
  } = await import('mediabunny');
  const height = (width * 9) / 16;
  const target = new BufferTarget();
  const output = new Output({ format: new WebMOutputFormat(), target });
  const pictures = new EncodedVideoPacketSource('vp8');
  const sound = new EncodedAudioPacketSource('opus');
  output.addVideoTrack(pictures, { frameRate: FRAMES_PER_SECOND });
  output.addAudioTrack(sound);
  await output.start();

  const filmSound = async () => {
    const packets = await tunePackets((shots * SHOT_SECONDS) / PACKET_SECONDS);
    const decoderConfig = { codec: 'opus', sampleRate: SAMPLE_RATE, numberOfChannels: 1 };
    for (const [index, packet] of packets.entries()) {
      await sound.add(new EncodedPacket(packet, 'key', index * PACKET_SECONDS, PACKET_SECONDS), {
        decoderConfig,
      });
    }
    sound.close();
  };
  const filmPictures = async () => {
    const decoderConfig = { codec: 'vp8', codedWidth: width, codedHeight: height };
    let count = 0;
    for (let shot = 0; shot < shots; shot++) {
      for await (const frame of shotFrames(scene, seed + shot, width, height)) {
        const time = count++ / FRAMES_PER_SECOND;
        await pictures.add(new EncodedPacket(frame, 'key', time, 1 / FRAMES_PER_SECOND), { decoderConfig });
      }
    }
    pictures.close();
  };
  await Promise.all([filmSound(), filmPictures()]);
  await output.finalize();
  return Buffer.from(/** @type {ArrayBuffer} */ (target.buffer));
}

/** Filming takes some seconds, so clips are kept from one start to the next. */
const folder = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../../.cache/clips');

/** @type {Map<string, Promise<Buffer>>} */
const underWay = new Map();

/**
 * A film with sound that any current browser plays; it is made when it is first asked for.
 * @param {string} scene @param {number} seed @param {number} shots @param {number} width a multiple of 16
 * @returns {Promise<Buffer>}
 */
export async function clip(scene, seed, shots, width) {
  const file = path.join(folder, `${scene}-${seed}-${shots}-${width}.webm`);
  const kept = await readFile(file).catch(() => undefined);
  if (kept) return kept;
  let made = underWay.get(file);
  if (!made) {
    made = film(scene, seed, shots, width);
    underWay.set(file, made);
    try {
      await mkdir(folder, { recursive: true });
      // Another back end may be reading or making the same one.
      const draft = `${file}.${process.pid}`;
      await writeFile(draft, await made);
      await rename(draft, file);
    } finally {
      underWay.delete(file);
    }
  }
  return made;
}
