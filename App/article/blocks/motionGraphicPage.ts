/*
 * Builds, as one string, a page that plays a motion graphic. Taps on the video and on the button
 * both go through togglePlayPause to playVideo, which keeps the button visible while the video is
 * stopped. As soon as the video can play, it is started and, if it was still, paused again at
 * once.
 */
import { escapeHtml } from './escapeHtml';
import { playIcon } from './playIcon';

/**
 * The script stands in the head, before the video and the button exist, so it looks them up only
 * on DOMContentLoaded; until then playVideo returns early.
 */
const SCRIPT = `
var video, button;
function initialiseMediaPlayer() {
  video = document.getElementById('video');
  button = document.getElementById('play-pause-button');
  button.src = '${playIcon}';
  video.addEventListener('pause', function () { button.style.visibility = 'visible'; });
  video.controls = false;
  video.load();
}
function playVideo(play) {
  if (!video) return;
  button.style.visibility = play ? 'hidden' : 'visible';
  if (play) {
    // A pause that follows at once ends the attempt: nothing is wrong then.
    var attempt = video.play();
    if (attempt) attempt.catch(function () {});
  } else {
    video.pause();
  }
}
function togglePlayPause() {
  playVideo(video && (video.paused || video.ended));
}
// Only a video that has played a moment shows its current picture.
function onVideoCanPlayForAndroid(video) {
  var isStill = video.paused || video.ended;
  playVideo(true);
  if (isStill) playVideo(false);
}
document.addEventListener('DOMContentLoaded', initialiseMediaPlayer);
`;

/**
 * The button's top left corner lands on the centre, and the transform moves it back by half its
 * size, 24 of 48 pixels each way.
 */
const CSS = `
body { -webkit-touch-callout: none; }
a { user-select: none; -webkit-user-select: none; }
html, body, #container { margin: 0; padding: 0; }
#container { position: relative; }
video { display: block; width: 100%; height: 100%; }
#play-pause-button { position: absolute; top: 50%; left: 50%; width: 48px; height: 48px; transform: translate(-50%, -50%); }
`;

/** A page that holds one silent video, which a tap starts and stops. */
export const createMotionGraphicPage = (videoUrl: string): string =>
  '<!DOCTYPE html><html><head><meta charset="utf-8">' +
  '<meta name="viewport" content="width=device-width, initial-scale=1.0">' +
  `<script>${SCRIPT}</script><style>${CSS}</style></head><body><div id="container">` +
  '<video id="video" muted playsinline onclick="togglePlayPause()" oncanplay="onVideoCanPlayForAndroid(this)">' +
  `<source src="${escapeHtml(videoUrl)}" type="video/mp4"></video>` +
  '<img id="play-pause-button" alt="" onclick="togglePlayPause()"></div></body></html>';
