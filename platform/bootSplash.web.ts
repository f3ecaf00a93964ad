const FADE_MS = 220;

/** The page itself brings the boot splash, so that it is there before the app's code. */
export async function hideBootSplash(): Promise<void> {
  const splash = document.getElementById('boot-splash');
  const fade = splash?.animate({ opacity: [1, 0] }, { duration: FADE_MS, fill: 'forwards' });
  await fade?.finished;
  splash?.remove();
}
