/** What a screen reader calls the buttons that show only a picture. */
export const cardLabels = { comment: '評論', bookmark: '收藏', share: '分享', more: '更多選項' };
