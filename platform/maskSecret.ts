const SHOWN_CHARACTERS = 4;

/** Only the last four characters of a secret are shown, and of a short one none. */
export function maskSecret(secret: string | null | undefined): string {
  const characters = [...(secret ?? '')];
  const hiddenCount =
    characters.length > SHOWN_CHARACTERS ? characters.length - SHOWN_CHARACTERS : characters.length;
  return '*'.repeat(hiddenCount) + characters.slice(hiddenCount).join('');
}
