/**
 * A style sheet kept as text, which drawHouseAd puts into the page's head once, when it draws the
 * first ad. The base rules lay out a column of picture, words and action; the card, strip and full
 * classes then reshape it. Order matters: .zelo-ad-strip and .zelo-ad-full weigh no more than
 * .zelo-ad, so they win only by standing after it, and the same holds for the reduced-motion rule
 * that stops the fade of .zelo-ad-screen. The colour --brand has no value here; it is set on the
 * button of an ad, whose picture, action and focus ring read it.
 */
export const houseAdStyles = `
.zelo-ad {
  box-sizing: border-box; width: 100%; height: 100%; padding: 0; border: 1px solid rgba(0, 0, 0, 0.12); overflow: hidden;
  display: flex; flex-direction: column; background: #fff; color: #1c1b1f; text-align: left; cursor: pointer;
  font: 13px/18px PingFangHK-Regular, sans-serif;
}
.zelo-ad:focus-visible { outline: 2px solid var(--brand); outline-offset: -2px; }
.zelo-ad-picture { flex: 1; min-height: 0; background: var(--brand) center / cover; }
.zelo-ad-words { display: flex; flex-direction: column; padding: 8px 12px 0; min-width: 0; }
.zelo-ad-advertiser { color: #5f5b66; font-size: 11px; line-height: 16px; }
.zelo-ad-headline { font: 700 16px PingFangHK-Medium, sans-serif; line-height: 22px; }
.zelo-ad-text { color: #49454f; display: -webkit-box; -webkit-box-orient: vertical; -webkit-line-clamp: 2; overflow: hidden; }
.zelo-ad-action {
  margin: 8px 12px 10px; padding: 5px 14px; border-radius: 14px; background: var(--brand); color: #fff;
  font-family: PingFangHK-Medium, sans-serif; text-align: center; white-space: nowrap;
}
.zelo-ad-card .zelo-ad-text { display: none; }
.zelo-ad-card .zelo-ad-action { align-self: flex-start; }
.zelo-ad-strip { flex-direction: row; align-items: center; }
.zelo-ad-strip .zelo-ad-picture { flex: none; align-self: stretch; width: 62px; }
.zelo-ad-strip .zelo-ad-words { flex: 1; padding: 0 8px; }
.zelo-ad-strip .zelo-ad-advertiser { font-size: 10px; line-height: 14px; }
.zelo-ad-strip .zelo-ad-headline { font-size: 14px; line-height: 20px; overflow: hidden; text-overflow: ellipsis; white-space: nowrap; }
.zelo-ad-strip .zelo-ad-text { display: none; }
.zelo-ad-strip .zelo-ad-action { margin: 0 8px 0 0; padding: 4px 10px; font-size: 12px; }
.zelo-ad-screen {
  width: 100%; height: 100%; max-width: none; max-height: none; margin: 0; padding: 0; border: 0; background: #fff;
  overflow: hidden; animation: zelo-ad-in 200ms ease-out;
}
.zelo-ad-full { border: 0; }
.zelo-ad-full .zelo-ad-words { gap: 8px; padding: 24px 24px 0; }
.zelo-ad-full .zelo-ad-advertiser { font-size: 13px; }
.zelo-ad-full .zelo-ad-headline { font-size: 26px; line-height: 36px; }
.zelo-ad-full .zelo-ad-text { font-size: 16px; line-height: 26px; -webkit-line-clamp: 4; }
.zelo-ad-full .zelo-ad-action { margin: 24px 24px 40px; padding: 13px; border-radius: 24px; font-size: 16px; line-height: 22px; }
.zelo-ad-close {
  position: absolute; top: 16px; right: 16px; width: 48px; height: 48px; border: 0; border-radius: 24px;
  background: rgba(0, 0, 0, 0.6); color: #fff; font-size: 22px; cursor: pointer;
}
.zelo-ad-close:focus { outline: none; }
.zelo-ad-close:focus-visible { outline: 3px solid #fff; outline-offset: -6px; }
@media (prefers-reduced-motion: reduce) { .zelo-ad-screen { animation: none; } }
@keyframes zelo-ad-in { from { opacity: 0; } }
`;
