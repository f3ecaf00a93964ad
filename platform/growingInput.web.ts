/** Style of a text input of several lines that is as high as its text. */
export const growingInput = { fieldSizing: 'content' };
