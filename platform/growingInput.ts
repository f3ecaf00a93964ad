/** Style of a text input of several lines that is as high as its text: by itself on Android. */
export const growingInput = {};
