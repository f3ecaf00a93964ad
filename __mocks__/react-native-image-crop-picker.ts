/**
 * Picking an image rejects as if the reader had cancelled; a test that needs a picture must
 * override it.
 */
export default {
  openPicker: jest.fn(async () => {
    throw new Error('User cancelled image selection');
  }),
};
